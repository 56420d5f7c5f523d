using Content.Cooking;
using Content.Games;
using Content.Pirates;
using Content.Railway;
using Content.Toys;
using Content.Water;

namespace Content;

/// <summary>The travellers' things for the beach, and the toys on the floor of the metro station at the seaside.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the place. The x of what lies on a trolley or in a basket counts from its middle.
/// </remarks>
internal static class SeaStationToys
{
    public static void AddSeasideLuggage(this Stage room)
    {
        Holder trolley = room.AddLuggageTrolley(1500, 690).Load;
        trolley.AddToy(Bags.Backpack, -38);
        trolley.AddToy(CuddlyToys.TeddyBear, 34);

        Holder floats = room.AddFloatBasket(4540, 640);
        floats.AddToy(SwimRings.Buoy, -52, height: 90);
        floats.AddToy(Playthings.Swan, 16);
        room.AddClothing(Clothes.DivingMask, 4560, 716).SoundsWhenTapped(Sounds.Water.Bubbles);

        room.AddToy(Belongings.Umbrella, 3068, 716);
        room.AddProvisions("Picnic crate", 3150, 738, Foods.Sushi, Foods.FriedShrimp, Foods.Tangerine);
    }

    public static void AddSeasideToys(this Stage room)
    {
        // A crab and a ball at the left end.
        room.AddToy(Balls.BeachBall, 470, 716);
        room.AddToy(Pictures.Harbour.Crab2, Stuff.Plush, 350, 728).SoundsWhenTapped(Sounds.House.Snip).BehavesLikeAnimal()
            .Tapped.Hops(height: 14, sideways: 60, seconds: 0.9f);
        room.AddToy(SeaFinds.YellowStarfish, 590, 736);

        // A squid between an oyster and a coral.
        room.AddToy(SeaFinds.Coral, 4120, 712);
        room.AddToy(CuddlyToys.Squid, 4210, 728);
        room.AddToy(SeaFinds.Oyster, 4138, 742);

        // A shark that seems to have eaten one of two shoes.
        room.AddToy(CuddlyToys.Shark, 5020, 730);
        room.AddClothing(Clothes.Sneakers, 4950, 742);
    }
}
