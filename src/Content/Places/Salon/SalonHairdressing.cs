using Content.Beauty;
using Content.Household;
using Content.Shops;
using Content.Toys;
using static Content.Beauty.SalonChairs;
using static Content.Pictures.Salon;

namespace Content;

/// <summary>The left half of the salon, where hair is washed and styled, nails are polished and faces are painted.</summary>
/// <remarks>Positions are pixels from the upper left corner of the salon; those of parts count from the foot of their prop.</remarks>
internal static class SalonHairdressing
{
    private const string MIRROR_MARK = "Lit mirror/Glass"; // the name that the glass of the mirror is saved with

    // Makes the mirror reflect people. Nothing reads this field, since Fitting finds it by itself.
    private static readonly Fitting _reflecting = LookingGlasses.Oval(MIRROR_MARK, halfWidth: 84, halfHeight: 98);

    private static readonly Color[] _polishes = [Color.Hex(0xf0709f), Color.Hex(0xf6c65f), Color.Hex(0x35aeb0), Color.Hex(0x9a7bd6)];

    public static void AddHairdressing(this Stage room)
    {
        room.AddPoster(806, Poster1, Poster2, Poster3);
        room.AddPoster(946, Poster2, Poster3, Poster1);
        room.AddWashBasin(830, 606).AddPerson(SalonCustomers.Soaped).Wears(WashBasins.NewFoam());
        room.AddHairMachine(1320, 606).AddPerson(SalonCustomers.UnderTheHood);
        room.AddPerson(SalonCustomers.Hairdresser, 1012, 712).Holds(NewComb(), Side.Left);
        room.AddTrolley(1340, 746);
        room.AddStylingTable(1752, 606);
        room.AddNailTable(2020, 640);
        room.AddStylingShelf(2248, 214);
        room.AddFacePainter(2382, 606).AddPerson(SalonCustomers.Painted);

        room.AddToy(Bags.Handbag, 748, 716).Inside.AddCoin();
        room.AddToy(Icons.RolledUpNewspaper, Stuff.Paper, 796, 732, height: 44).SoundsWhenTapped(Sounds.House.Page);

        // A poodle before a mirror.
        room.AddToy(Icons.Poodle, Stuff.Plush, 1790, 716, height: 116).SoundsWhenTapped(Sounds.Animal.Puppy).BehavesLikeAnimal()
            .LikesBrushing().Tapped.Hops();
        room.AddToy(Icons.Mirror, Stuff.Glass, 1702, 730, height: 72)
            .SoundsWhenTapped(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);
    }

    /// <summary>Adds a poster that shows another hairstyle at each touch.</summary>
    public static void AddPoster(this Stage room, float x, params Picture[] heads)
    {
        Piece poster = room.AddGroup("Poster", x, 118);
        Piece head = poster.Put(heads[0]);
        poster.Pressed().Swings(degrees: 5).Cycles(head, heads).Sounds(Sounds.House.Snip).Puffs(Puff.Sparkles);
    }

    /// <summary>Adds the hairdresser's trolley, with tools that change people's hair on its three boards.</summary>
    private static void AddTrolley(this Stage room, float x, float y)
    {
        (float Y, float Width)[] boardsFromTheTop = [(-150, 140), (-98, 140), (-46, 140)];
        Holder[] boards = room.AddBoardTrolley("Trolley", Trolley, front: null, x, y, pushedAt: null, boardsFromTheTop);
        boards[0].AddToy(HairBrush, Stuff.Plastic, -24).Combs();
        boards[0].AddToy(Cosmetics.Scissors, 44);
        boards[1].AddToy(CurlingIron, Stuff.Plastic, -16).Styles(Sounds.Kitchen.Steam, Hairdos.Curled);
        boards[1].AddToy(Icons.Razor, Stuff.LightMetal, 50, height: 36).Shaves(Sounds.House.Vacuum);
        boards[2].AddToy(NewCurler(), -34);
        boards[2].AddToy(NewCurler(), 30);
    }

    /// <summary>Adds a table below a lit mirror, with two drawers and with bottles and tools on its top.</summary>
    private static void AddStylingTable(this Stage room, float x, float y)
    {
        AddLitMirror(room, x, 238);

        Piece table = room.AddFurniture("Styling table", x, y, shadowRadius: 130);
        table.Put(StylingTable).WobblesWhenPressed(Sounds.Tap.Wood);
        table.AddDrawer(TableDrawerClosed, TableDrawerOpenBack, TableDrawerOpenFront, x: -58, y: -82, inside: drawer =>
            drawer.AddClothing(SalonGuests.FaceCream));
        table.AddDrawer(TableDrawerClosed, TableDrawerOpenBack, TableDrawerOpenFront, x: 58, y: -82, isOpen: true, inside: drawer =>
        {
            drawer.AddClothing(Clothes.Bow, -18);
            drawer.AddToy(NewCurler(), 22);
        });
        Surface top = table.AddShelf(left: -122, right: 122, y: -140);
        top.AddToy(BottleShampoo, Stuff.Plastic, -96).WashesHair().SoundsWhenTapped(Sounds.Water.Squirt);
        top.AddToy(BottleScent, Stuff.Glass, -44).SoundsWhenTapped(Sounds.Water.Spray).RubsIn(Sounds.Water.Spray, Puff.Hearts)
            .Tapped.Puffs(Puff.Hearts, 40, -50);
        top.AddToy(Cosmetics.HairDryer with { Look = HairDryer }, 34);
        top.AddToy(Cosmetics.HairPick, 100);
    }

    /// <summary>
    /// Adds a mirror with a lit frame, which reflects people. A touch switches the light, and shows an animal's face in the glass for a
    /// while.
    /// </summary>
    private static void AddLitMirror(Stage room, float x, float y)
    {
        Piece mirror = room.AddGroup("Lit mirror", x, y);
        mirror.Layers(MirrorGlass).AddGroup("Glass").FindableAs(MIRROR_MARK);
        Piece reflection = mirror.AddGroup("Reflection");
        Switch light = mirror.AddToggle(MirrorFrameOff, MirrorFrameOn, isOn: true, sound: Sounds.Switch.Lamp, glows: true);
        light.Shows(mirror.AddLight(0, 0, size: 0.8f));
        Piece frame = light.Owner;
        frame.Pressed().Reflects(reflection, Icons.Lion, Icons.Poodle, Icons.CatFace);
    }

    /// <summary>Adds a table with a lamp and four nail polishes, and a customer behind it.</summary>
    private static void AddNailTable(this Stage room, float x, float y)
    {
        const float FIRST_POLISH_X = 6;
        const float POLISH_SPACING = 30;

        room.AddFurniture("Nail chair", x, y - 16, shadowRadius: 48).AddSalonChair(ChairColor.Plum).AddPerson(SalonCustomers.Polished);
        Piece table = room.AddFurniture("Nail table", x, y + 12, shadowRadius: 116);
        table.Put(NailTable).WobblesWhenPressed(Sounds.Tap.Wood);
        table.AddToggle(NailLampOff, NailLampOn, -66, -110, isOn: true, sound: Sounds.Switch.Lamp, glows: true);
        Surface top = table.AddShelf(left: -116, right: 116, y: -110);
        foreach ((int i, Color color) in _polishes.Index()) top.AddToy(NewPolish(color), FIRST_POLISH_X + POLISH_SPACING * i);
    }

    private static void AddStylingShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddGroup("Styling shelf", x, y).Layers(Shelf).WobblesWhenPressed(Sounds.Tap.Wood)
            .AddShelf(left: -126, right: 126, y: -2);
        shelf.AddToy(Cosmetics.TealHairDye, -110);
        shelf.AddToy(Cosmetics.PurpleHairDye, -74);
        shelf.AddToy(Cosmetics.Lipstick, -40);
        shelf.AddClothing(Clothes.Crown, 54);
    }

    private static Toy NewComb() => Toy.FromPicture(Comb, Stuff.Plastic).Combs();

    private static Toy NewCurler() =>
        Toy.FromPicture(Curler, Stuff.Plastic).WornOnHair(width: 66, higher: 44).SoundsWhenTapped(Sounds.Toy.Squeak);

    private static Toy NewPolish(Color color)
    {
        var polish = new Toy("Nail polish", Stuff.Glass, look =>
        {
            look.Put(NailPolish).Tinted(color);
            look.Put(NailPolishCap);
        });
        polish.RubsIn(Sounds.Tap.Soft, Puff.Sparkles).Tapped.Puffs(Puff.Sparkles, 0, -50);
        return polish;
    }
}
