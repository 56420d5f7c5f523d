using Content.Beauty;
using Content.Cooking;
using Content.Household;
using Content.Lights;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Salon;

namespace Content;

/// <summary>The right half of the salon: a tanning bed, a bed to rest on, a foot bath, and magic sweets.</summary>
/// <remarks>
/// Positions are pixels to the right and down: those of furniture count from the upper left corner of the place, and those on the furniture
/// from its own position. Parts are placed to fit the furniture's pictures, and drawn in the order in which they are added.
/// </remarks>
internal static class SalonBeautyCare
{
    private static readonly (float X, float SillY)[] _windows = [(2872, 262), (4032, 232)];

    public static void AddSalonWindowViews(this Backdrop scenery)
    {
        foreach ((float x, float sillY) in _windows) scenery.WindowView(Window, x, sillY);
    }

    public static void AddBeautyCare(this Stage room)
    {
        foreach ((float x, float sillY) in _windows) room.Thing("Window", x, sillY).Pane(WindowFrame).Shelf(left: -166, right: 166, y: -2);
        room.AddPoster(4342, Poster3, Poster1, Poster2);

        room.AddTanningBed(2872, 612).Person(SalonGuests.Leopold);
        room.AddOilShelf(3404, 300);
        room.AddRestBed(3344, 612).Person(SalonGuests.Odette);
        room.AddFootTub(3652, 600).Person(SalonGuests.Desmond);
        room.AddCrib(3854, 612).Person(SalonGuests.Nala);
        room.AddMagicSweets(4134, 650);
        room.AddTowelShelf(4354, 606);
        room.Person(SalonGuests.Wilbur, 4214, 750);
        room.Person(SalonGuests.Clementine, 3490, 748);

        room.AddPlantWithParrot(3176, 728);
        room.Clothing(Clothes.Slippers, 3650, 712);
        room.Toy(CuddlyToys.TeddyBear, 4046, 734);

        // Beside the tanning bed.
        room.Toy(Icons.FoldingHandFan, Stuff.Paper, 2744, 728, height: 64).Hangs().Tapped.Swings();
        room.Toy(Beverages.BeverageBox, 2802, 714, height: 76);
        room.Clothing(Clothes.Sandals, 2860, 732);
    }

    /// <summary>Adds a plant out of which a parrot peeks at a touch. It has learned to sound like a hair dryer.</summary>
    private static void AddPlantWithParrot(this Stage room, float x, float y)
    {
        Piece pot = room.Stand("Plant", x, y, shadow: 48);
        Piece parrot = pot.Put(Icons.Parrot, 0, -60).High(84);
        Piece leaves = pot.Put(Plant);
        pot.Pressed().Swings(leaves, degrees: 4).Sounds(Sounds.Tap.Rustle).Peeks(parrot, 0, -110)
            .After(0.4f).Sounds(Sounds.House.HairDryer);
    }

    private static void AddOilShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.Thing("Oil shelf", x, y).Layers(Shelf).Answers(Sounds.Tap.Wood).Shelf(left: -126, right: 126, y: -2);

        // Creams and oils, to be rubbed into faces and bodies.
        shelf.Toy(BottleBalm, Stuff.Plastic, -100).Says(Sounds.Water.Squirt).RubsIn(Sounds.Water.Squirt, Puff.Sparkles);
        shelf.Toy(BottleOil, Stuff.Glass, -54).Says(Sounds.Water.Squirt).RubsIn(Sounds.Water.Squirt, Puff.Sparkles);

        shelf.Toy(Towels.Rolled(TowelRollMint), 16);
        shelf.Toy(Icons.Lotus, Stuff.Plant, 92, height: 50).WornInTheHair(width: 56).Tapped.Puffs(Puff.Sparkles, 0, -30);
    }

    private static void AddTowelShelf(this Stage room, float x, float y)
    {
        Piece cupboard = room.Stand("Towel shelf", x, y, shadow: 110);
        cupboard.Put(TowelShelf).Answers(Sounds.Tap.Wood);
        AddTowels(cupboard.Shelf(left: -88, right: 88, y: -242), TowelRollRose, TowelRollMint);
        AddTowels(cupboard.Shelf(left: -88, right: 88, y: -144), TowelRollMint, TowelRollLilac);
        AddTowels(cupboard.Shelf(left: -88, right: 88, y: -46), TowelRollLilac, TowelRollRose);
        Surface top = cupboard.Shelf(left: -100, right: 100, y: -336);
        top.Toy(Candles.Candle, -60);
        top.Toy(Flowers.Hibiscus, 50);
    }

    private static void AddTowels(Surface shelf, Picture left, Picture right)
    {
        shelf.Toy(Towels.Rolled(left), -42);
        shelf.Toy(Towels.Rolled(right), 42);
    }
}
