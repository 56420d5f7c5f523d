using Content.Beauty;
using Content.Cooking;
using Content.Household;
using Content.Lights;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Salon;

namespace Content;

/// <summary>The right half of the salon: a tanning bed, a bed to rest on, a foot bath, and magic sweets.</summary>
internal static class SalonBeautyCare
{
    private static readonly (float X, float SillY)[] _windows = [(2872, 262), (4032, 232)];

    public static void AddSalonWindowViews(this Backdrop scenery)
    {
        foreach ((float x, float sillY) in _windows) scenery.AddWindowView(Window, x, sillY);
    }

    public static void AddBeautyCare(this Stage room)
    {
        foreach ((float x, float sillY) in _windows) room.AddGroup("Window", x, sillY).WithWindowFrame(WindowFrame)
            .AddShelf(left: -166, right: 166, y: -2);
        room.AddPoster(4342, Poster3, Poster1, Poster2);

        room.AddTanningBed(2872, 612).AddPerson(SalonGuests.Leopold);
        room.AddOilShelf(3404, 300);
        room.AddRestBed(3344, 612).AddPerson(SalonGuests.Odette);
        room.AddFootTub(3652, 600).AddPerson(SalonGuests.Desmond);
        room.AddCrib(3854, 612).AddPerson(SalonGuests.Nala);
        room.AddMagicSweets(4134, 650);
        room.AddTowelShelf(4354, 606);
        room.AddPerson(SalonGuests.Wilbur, 4214, 750);
        room.AddPerson(SalonGuests.Clementine, 3490, 748);

        room.AddPlantWithParrot(3176, 728);
        room.AddClothing(Clothes.Slippers, 3650, 712);
        room.AddToy(CuddlyToys.TeddyBear, 4046, 734);

        // Beside the tanning bed.
        room.AddToy(Icons.FoldingHandFan, Stuff.Paper, 2744, 728, height: 64).HangsOnHooks().Tapped.Swings();
        room.AddToy(Beverages.BeverageBox, 2802, 714, height: 76);
        room.AddClothing(Clothes.Sandals, 2860, 732);
    }

    /// <summary>Adds a plant out of which a parrot peeks at a touch. It has learned to sound like a hair dryer.</summary>
    private static void AddPlantWithParrot(this Stage room, float x, float y)
    {
        Piece pot = room.AddFurniture("Plant", x, y, shadowRadius: 48);
        Piece parrot = pot.Put(Icons.Parrot, 0, -60).ScaledToHeight(84);
        Piece leaves = pot.Put(Plant);
        pot.Pressed().Swings(leaves, degrees: 4).Sounds(Sounds.Tap.Rustle).Peeks(parrot, 0, -110)
            .After(seconds: 0.4f).Sounds(Sounds.House.HairDryer);
    }

    /// <summary>Adds a shelf with bottles that can be rubbed into the skin, a towel, and a flower to wear.</summary>
    private static void AddOilShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddGroup("Oil shelf", x, y).Layers(Shelf).WobblesWhenPressed(Sounds.Tap.Wood)
            .AddShelf(left: -126, right: 126, y: -2);

        // Creams and oils, to be rubbed into faces and bodies.
        shelf.AddToy(BottleBalm, Stuff.Plastic, -100).SoundsWhenTapped(Sounds.Water.Squirt).RubsIn(Sounds.Water.Squirt, Puff.Sparkles);
        shelf.AddToy(BottleOil, Stuff.Glass, -54).SoundsWhenTapped(Sounds.Water.Squirt).RubsIn(Sounds.Water.Squirt, Puff.Sparkles);

        shelf.AddToy(Towels.Rolled(TowelRollMint), 16);
        shelf.AddToy(Icons.Lotus, Stuff.Plant, 92, height: 50).WornInTheHair(width: 56).Tapped.Puffs(Puff.Sparkles, 0, -30);
    }

    /// <summary>Adds a shelf with three boards of rolled towels.</summary>
    private static void AddTowelShelf(this Stage room, float x, float y)
    {
        Piece cupboard = room.AddFurniture("Towel shelf", x, y, shadowRadius: 110);
        cupboard.Put(TowelShelf).WobblesWhenPressed(Sounds.Tap.Wood);
        AddTowels(cupboard.AddShelf(left: -88, right: 88, y: -242), TowelRollRose, TowelRollMint);
        AddTowels(cupboard.AddShelf(left: -88, right: 88, y: -144), TowelRollMint, TowelRollLilac);
        AddTowels(cupboard.AddShelf(left: -88, right: 88, y: -46), TowelRollLilac, TowelRollRose);
        Surface top = cupboard.AddShelf(left: -100, right: 100, y: -336);
        top.AddToy(Candles.Candle, -60);
        top.AddToy(Flowers.Hibiscus, 50);
    }

    private static void AddTowels(Surface shelf, Picture left, Picture right)
    {
        shelf.AddToy(Towels.Rolled(left), -42);
        shelf.AddToy(Towels.Rolled(right), 42);
    }
}
