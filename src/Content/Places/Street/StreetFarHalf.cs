using Content.Art;
using Content.Castle;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>
/// The people and toys on the pavement of the street, from the town house to the harbour. Those further left are in
/// <see cref="StreetToys"/> and <see cref="StreetFurniture"/>.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the street. An X in a method is the middle of the house that its things are near.
/// </remarks>
internal static class StreetFarHalf
{
    /// <summary>Adds a girl who sings, with a radio and her roller skates beside her.</summary>
    public static void AddRollerSkater(this Stage room)
    {
        const float SINGER_X = StreetFronts.TOWN_HOUSE_X - 470; // in front of the town house, she would hide its windows

        room.AddPerson(Cast.Cleo, SINGER_X, 652).Holds(ToyInstruments.Microphone with { TapSounds = [Sounds.Voice.TeenGirl.Whee] });
        room.AddToy(ToyInstruments.Radio, SINGER_X - 90, 662, height: 80);
        room.AddClothing(Clothes.RollerSkates, SINGER_X + 80, 674);
    }

    /// <summary>Adds a boy with a toy aeroplane, a ball, and a forgotten backpack.</summary>
    public static void AddSchoolYard(this Stage room)
    {
        const float X = StreetFronts.SCHOOL_X;

        room.AddPerson(Cast.Theo, X + 490, 660).Holds(Icons.Airplane, Stuff.Plastic, height: 44, Side.Right);
        room.AddToy(Balls.Basketball, X + 424, 670);

        // A forgotten backpack, in which a hamster hides.
        room.AddToy(Bags.Backpack, X - 220, 652).HidesAnimal(Icons.Hamster, Sounds.Animal.Mouse, height: 52, y: -24);
        room.AddToy(Reading.Notebook, X - 176, 668);
        room.AddToy(ArtSupplies.Pencil, X - 264, 672);
    }

    /// <summary>Adds a musician with a hat for coins, and the luggage and the ticket that somebody has left at the metro.</summary>
    public static void AddMusicianAtMetro(this Stage room)
    {
        const float X = StreetFronts.METRO_X;

        room.AddPerson(Cast.Bruno, X + 146, 670).Holds(ToyInstruments.AcousticGuitar);
        room.AddClothing(Clothes.TopHat, X + 244, 664).Tapped.Puffs(Puff.Sparkles, 0, -50);
        room.AddCoin(X + 278, 668);
        room.AddCoin(X + 298, 675);

        room.AddToy(Bags.CoralSuitcase, X - 154, 658).Inside.AddToy(CuddlyToys.TeddyBear, height: 54);
        room.AddToy(Icons.Ticket, Stuff.Paper, X - 104, 672, height: 28).Admits(); // to the rides of the fair
    }

    /// <summary>Adds what is before the harbour: a skipper on a bench, a gull to feed, luggage, and a crate of fish.</summary>
    public static void AddQuay(this Stage room)
    {
        const float X = StreetFronts.HARBOUR_X;

        room.AddBenchForTwo(X - 212, 640).Left.AddPerson(Cast.Skipper).Holds(Foods.SoftIceCream);

        // The gull is part of the scenery (StreetHarbour). Only its beak is added here, because scenery takes no food.
        const float GULL_X = X + StreetHarbour.GULL_X;
        const float GULL_Y = Street.FRONT_Y + StreetHarbour.GULL_Y;
        Holder beak = room.AddGroup("Gull's beak", GULL_X + 4, GULL_Y - 40).AddMouth(0, 0, width: 70, height: 50).WithoutPreview();
        beak.HeldOver.Sounds(Sounds.Animal.Gull);

        // Luggage for a day at the beach.
        room.AddToy(Bags.YellowSuitcase, X + 170, 654).Inside.AddToy(HouseholdThings.Camera);
        room.AddToy(Balls.BeachBall, X + 246, 666);
        room.AddToy(SwimRings.Buoy, X + 206, 674, height: 54);

        // The skipper's catch, and a crab beside it.
        Holder crate = room.AddToy(Baskets.FishCrate, X - 384, 662).Inside;
        crate.AddFood(FishSardine, -16, height: 36).SoundsWhenTapped(Sounds.Animal.Fish);
        crate.AddFood(FishTang, 16, height: 40).SoundsWhenTapped(Sounds.Animal.Fish);
        room.AddToy(CuddlyToys.Crab, X - 458, 672);
    }
}
