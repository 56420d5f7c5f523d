using Content.Household;
using Content.Toys;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>What is around the bath: its toys, its mat and its shelf, and the dolphin outside the porthole.</summary>
internal static class BathroomBathing
{
    /// <summary>Adds the bath, with a girl at its far end, and a duck and a boat on the water.</summary>
    public static void AddBathWithHattie(this Stage room, float x, float y)
    {
        (_, Holder farEnd, Surface water) = room.AddBath(x, y);
        farEnd.AddPerson(Cast.Hattie);
        water.AddToy(DuckClean, Stuff.Plastic, -92).Named("Duck").GetsDirty(DuckDirty).BehavesLikeDoll().SoundsWhenTapped(Sounds.Toy.Squeak)
            .Shadowless()
            .Tapped.Hops();
        water.AddToy(ToyBoat, Stuff.Plastic, 146).Shadowless().SoundsWhenTapped(Sounds.Vehicle.Honk).Tapped.Swings();
    }

    /// <summary>Adds the mat with a towel, and the clothes and the toy that were dropped beside it.</summary>
    public static void AddBathMat(this Stage room, float x)
    {
        room.AddRug(BathMat, x, 712);
        room.AddToy(Towels.Spread, x, 716);
        room.AddToy(CuddlyToys.Octopus, x + 146, 740);
        room.AddClothing(Clothes.DivingMask, x - 156, 742);
        room.AddClothing(Clothes.Sandals, x - 400, 670); // in front of the shower
    }

    /// <summary>Adds a dolphin that leaps out of the sea when the porthole is touched.</summary>
    public static void AddDolphin(this Stage room, float x, float y)
    {
        Piece porthole = room.AddGroup("Porthole", x, y).TouchArea(0, 0, width: 170, height: 170);
        Piece dolphin = porthole.AddGroup("Dolphin", -20, 58);
        dolphin.Put(Icons.Dolphin).ScaledToHeight(58);
        porthole.Pressed().ShowsBriefly(dolphin, seconds: 1).Hops(dolphin, height: 50, seconds: 1).Sounds(Sounds.Toy.Squeak)
            .After(seconds: 0.9f).Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, -20, 44);
    }

    public static void AddBathShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddGroup("Bath shelf", x, y).Layers(Pictures.LivingRoom.ShelfLong).WobblesWhenPressed(Sounds.Tap.Wood)
            .AddShelf(left: -120, right: 120, y: -3);
        shelf.AddRoseShampoo(-94);
        shelf.AddPeachShampoo(-40);
        shelf.AddToy(CuddlyToys.Turtle, 12, height: 40);
        shelf.AddToy(CuddlyToys.Crab, 58, height: 40);
        shelf.AddToy(CuddlyToys.TropicalFish, 106, height: 40);
    }
}
