using static Content.Pictures.WitchKitchen;
using Kind = Framework.Custom.CorvelleSecondCauldron.CauldronIngredients;

namespace Content.Fairies;

/// <summary>A book of two recipes for a cauldron, which knows it by the name of its picture.</summary>
/// <param name="First">What its first page asks for, and whom that calls.</param>
public sealed record RecipeBook(
    Picture Shut, Picture FirstPage, Picture SecondPage, (Kind[] Asks, Func<Toy> Calls) First, (Kind[] Asks, Func<Toy> Calls) Second)
{
    public static readonly RecipeBook Moon = new(BookMoon, BookMoonPage1, BookMoonPage2,
        ([Kind.water, Kind.mushrooms, Kind.eyes], PotionCreatures.NewBat),
        ([Kind.leaves, Kind.hands, Kind.blood], PotionCreatures.NewJelly));

    public static readonly RecipeBook Frog = new(BookFrog, BookFrogPage1, BookFrogPage2,
        ([Kind.blood, Kind.eyes, Kind.leaves], PotionCreatures.NewDragon),
        ([Kind.hands, Kind.water, Kind.mushrooms], PotionCreatures.NewSnake));

    public static readonly RecipeBook Star = new(BookStar, BookStarPage1, BookStarPage2,
        ([Kind.eyes, Kind.hands, Kind.leaves], PotionCreatures.NewCactus),
        ([Kind.mushrooms, Kind.blood, Kind.water], PotionCreatures.NewYeti));

    public static readonly RecipeBook[] All = [Moon, Frog, Star];

    /// <summary>Of what a book stand takes.</summary>
    internal static readonly Asset<SocketTag> ToRead = SocketTagValues.DefineTag("RECIPE_BOOK");

    private const float OPEN_WIDTH = 1.9f; // units
    private const float OPEN_HEIGHT = 1.1f; // units
    private const float LEAF_TURNS = 0.09f; // seconds for a picture

    public string Name => Shut.Value.Name;

    public Toy New() => Toy.Loose(Shut, Stuff.Book)
        .Tagged(new SocketHandlerTagData(ToRead)
            .With(Effect.ColliderSize, OPEN_WIDTH, OPEN_HEIGHT).With(Effect.ColliderOffset, 0, OPEN_HEIGHT / 2));

    /// <summary>Adds the pages of whichever book lies on a stand, now this one: from the first over a turning leaf to the second.</summary>
    internal ActionGameObjectAnimator AddPages(Piece stand, Holder place, float y)
    {
        Piece open = stand.Thing("Open book", 0, y);
        Piece first = open.Thing("First page");
        Piece[] frames = [open.Thing("No leaf"), open.Thing("Leaf").Layers(BookLeaf1), open.Thing("Leaf").Layers(BookLeaf2),
            open.Thing("Leaf").Layers(BookLeaf3), open.Thing("Second page")];

        ActionConditions title = place.Add<ActionConditions>();
        foreach (RecipeBook book in All)
        {
            Switch isOpen = open.Switch(isOn: book == this)
                .Shows(first.Put(book.FirstPage).Unmeasured()).Shows(frames[^1].Put(book.SecondPage).Unmeasured());
            title.AddCase(When.Name.Is(book.Name)).executeEvents.Wire(isOpen.State.Execute);
            place.Emptied.TurnsOff(isOpen);
        }
        place.Add<SocketActionTransmiter>().OnSocketReceived.Wire(title.Execute);

        return open.Film(LEAF_TURNS, frames);
    }
}
