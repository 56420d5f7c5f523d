using Content.Household;
using Content.Rides;
using Content.Toys;
using Content.Vehicles;
using static Content.Pictures.Garage;

namespace Content;

/// <summary>The tyres, the toys and the paints on the garage's floor.</summary>
/// <remarks>Each group of things has its x and y in the garage, in pixels. Its things count from there.</remarks>
internal static class GarageToys
{
    private static readonly ToyKind _tyre = new(Tyre, Stuff.Ball, Height: 0, Sounds.Tap.Boing)
    {
        SetUp = toy => toy.TakesPlug(CarCare.NozzleTag, y: -46, Sounds.Garage.Pump).MendsCars().Rolls().Tapped.Hops(),
    };

    private static readonly Asset<GameObject> _spare = _tyre.Template("Spare tyre");

    public static void AddGarageToys(this Stage room)
    {
        AddWheelChange(room, 430, 738);
        room.AddWashBucket(640, 716);
        AddCarRace(room, 1440, 740);
        AddPaints(room, 2170, 742);

        room.AddToy(HouseholdThings.FireExtinguisher, 1932, 640);

        // A board on wheels, on which a mechanic lies under a car.
        room.AddToy(Creeper, Stuff.Wood, 3330, 722).HasInside(look => look.AddSeat(10, -34, width: 220)).Bulky()
            .TakesItsRiderAlong(Sounds.Handling.Rolling).SoundsWhenTapped(Sounds.Tap.Spin);
        room.AddTrafficCone(3672, 738);
    }

    /// <summary>Adds what a child needs to change a car's wheel: a tyre and a jack.</summary>
    private static void AddWheelChange(Stage room, float x, float y)
    {
        room.AddToy(_tyre, x - 62, y - 10);
        room.AddToy(Jack, Stuff.Metal, x + 14, y).SoundsWhenTapped(Sounds.Cellar.Ratchet).MendsCars();
    }

    /// <summary>Adds four toy cars that race towards a cone.</summary>
    private static void AddCarRace(Stage room, float x, float y)
    {
        room.AddToyCar(ToyCamper, x - 146, y - 34);
        room.AddToyCar(ToyPickup, x - 84, y);
        room.AddToyCar(ToyBug, x - 22, y - 28);
        room.AddToyCar(ToyRacer, x + 58, y - 6);
        room.AddTrafficCone(x + 140, y - 18);
    }

    private static void AddToyCar(this Stage room, Picture look, float x, float y) =>
        room.AddToy(look, Stuff.Wood, x, y).Rolls().CarriesADoll().ReactsToTools();

    private static void AddTrafficCone(this Stage room, float x, float y) =>
        room.AddToy(Cone, Stuff.Plastic, x, y).WornAsHat(width: 100).SoundsWhenTapped(Sounds.Toy.PartyHorn);

    /// <summary>Adds the pots of paint, in rows on a stained sheet. Each row begins half a pot further right.</summary>
    private static void AddPaints(Stage room, float x, float y)
    {
        const int POTS_IN_ROW = 4;
        const float POT_SPACING = 56;
        const float ROW_SPACING = 36;

        room.AddRug(Pictures.Studio.PaintWallSheet, x + 98, y - ROW_SPACING);
        foreach ((int i, Toy paint) in CarCare.NewPaints().Index())
        {
            int row = i / POTS_IN_ROW;
            int column = i % POTS_IN_ROW;
            float firstPotX = x + row * POT_SPACING / 2;
            float rowY = y + (row - 1) * ROW_SPACING; // the second row is at y
            room.AddToy(paint, firstPotX + column * POT_SPACING, rowY);
        }
    }

    /// <summary>Adds a bucket with a sponge, out of which a rubber duck peeks.</summary>
    private static void AddWashBucket(this Stage room, float x, float y) =>
        room.AddToy(Buckets.Bucket, x, y).HidesAnimal(Pictures.Bathroom.DuckClean, Sounds.Toy.Squeak, height: 56, y: -34)
            .Inside.AddToy(Sponges.Sponge);

    /// <summary>Adds a pile of tyres, out of which a touch takes a new one. Somebody can hide in it.</summary>
    public static void AddTyrePile(this Stage room, float x, float y)
    {
        Piece pile = room.AddFurniture("Tyre pile", x, y, shadowRadius: 64).Layers(TyrePileBack);
        Holder hole = pile.AddContainer(0, -70, width: 90);
        hole.AddToy(CuddlyToys.Cat);
        hole.AddHidingPlaceAmongThings(0, 24, bottom: 14);
        pile.Put(TyrePileFront).TouchArea(0, -38, width: 110, height: 76).Dispenses(_spare).Wobbles(pile).Sounds(Sounds.Tap.Boing);
    }
}
