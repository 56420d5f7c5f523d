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
        trolley.Toy(Bags.Backpack, -38);
        trolley.Toy(CuddlyToys.TeddyBear, 34);

        Holder floats = room.AddFloatBasket(4540, 640);
        floats.Toy(SwimRings.Buoy, -52, height: 90);
        floats.Toy(Playthings.Swan, 16);
        room.Clothing(Clothes.DivingMask, 4560, 716).Says(Sounds.Water.Bubbles);

        room.Toy(Belongings.Umbrella, 3068, 716);
        room.AddProvisions("Picnic crate", 3150, 738, Foods.Sushi, Foods.FriedShrimp, Foods.Tangerine);
    }

    public static void AddSeasideToys(this Stage room)
    {
        // A crab and a ball at the left end.
        room.Toy(Balls.BeachBall, 470, 716);
        room.Toy(Pictures.Harbour.Crab2, Stuff.Plush, 350, 728).Says(Sounds.House.Snip).Alive()
            .Tapped.Hops(height: 14, sideways: 60, seconds: 0.9f);
        room.Toy(SeaFinds.YellowStarfish, 590, 736);

        // A squid between an oyster and a coral.
        room.Toy(SeaFinds.Coral, 4120, 712);
        room.Toy(CuddlyToys.Squid, 4210, 728);
        room.Toy(SeaFinds.Oyster, 4138, 742);

        // A shark that seems to have eaten one of two shoes.
        room.Toy(CuddlyToys.Shark, 5020, 730);
        room.Clothing(Clothes.Sneakers, 4950, 742);
    }
}
