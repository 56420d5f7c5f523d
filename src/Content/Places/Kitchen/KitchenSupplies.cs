using Content.Cooking;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>Where sweets, tissues, cookies and paper cups are taken one after another, and the shopping in its bags.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the kitchen; those of parts count from the foot of their furniture.
/// </remarks>
internal static class KitchenSupplies
{
    private static readonly Picture[] _sweets = [SweetRed, SweetYellow, SweetGreen];

    private static readonly Asset<SocketTag> _inSweetJar = SocketTagValues.DefineTag("SWEET_JAR");
    private static readonly Asset<SocketTag> _inTissueBox = SocketTagValues.DefineTag("TISSUE_BOX");

    private static readonly ToyKind _bag = new(GroceryBagClosed, Stuff.Paper)
    {
        Name = "Grocery bag",
        SetUp = toy => toy.BecomesBag(GroceryBagOpenBack, GroceryBagOpenFront, bottom: -76),
    };

    private static readonly Asset<GameObject> _paperCup =
        Toy.Template("Paper cup", () => Toy.FromPicture(PaperCup, Stuff.Paper).AsCup().ShowsItsDrink(rim: -45));

    private static readonly Asset<GameObject> _cookie = Foods.Cookie.Template("Kitchen cookie");

    /// <summary>Adds a shelf with a jar of sweets, a tray on which there are always cookies, and a box of tissues.</summary>
    public static void AddTreatShelf(this Stage room, float x, float y)
    {
        const float BOARD_Y = -3;

        Piece shelf = room.AddGroup("Treat shelf", x, y).Layers(Pictures.LivingRoom.ShelfLong).WobblesWhenPressed(Sounds.Tap.Wood);
        shelf.AddJar("Sweet jar", -104, BOARD_Y, _inSweetJar, count: 6, i => Toy.NewFood(_sweets[i % _sweets.Length]),
            SweetJarFull, SweetJarHalf, SweetJarEmpty);

        shelf.AddCookieTray(-10, BOARD_Y);
        shelf.AddJar("Tissue box", 92, BOARD_Y, _inTissueBox, count: 4, _ => NewTissue(), TissueBox, TissueBoxEmpty);
    }

    private static void AddCookieTray(this Piece shelf, float x, float y)
    {
        Piece tray = shelf.AddGroup("Cookie tray", x, y);
        tray.Put(BakingTray).Scaled(0.82f, 1).WobblesWhenPressed(Sounds.Tap.Metal); // a little narrower than in the oven
        tray.AddRefillingSpot(-23, -10, _cookie);
        tray.AddRefillingSpot(23, -10, _cookie);
    }

    private static Toy NewTissue() => Toy.FromPicture(Tissue, Stuff.Paper).SoundsWhenTapped(Sounds.Body.Sneeze);

    public static void AddCupDispenser(this Stage room, float x, float y)
    {
        Piece dispenser = room.AddGroup("Cup dispenser", x, y).Layers(CupDispenser);
        dispenser.Dispenses(_paperCup).Wobbles();
    }

    /// <summary>Adds two grocery bags with food in them.</summary>
    public static void AddShopping(this Stage room, float x, float y)
    {
        Holder fullBag = room.AddToy(_bag, x, y).Named("Full bag").Inside;
        fullBag.AddToy(Foods.LeafyGreen, -16);
        fullBag.AddToy(Beverages.BeverageBox, 20, height: 66);
        Holder secondBag = room.AddToy(_bag, x + 112, y + 12).Inside;
        secondBag.AddToy(Foods.Banana);
    }
}
