using Content.Pirates;
using Content.Railway;
using Content.Water;

namespace Content;

/// <summary>What travellers take along to the beach, and what they have let lie.</summary>
internal static class SeaStationToys
{
    public static void AddSeasideLuggage(this Stage room)
    {
        Holder trolley = room.AddLuggageTrolley(1500, 690).Load;
        trolley.Toy(Icons.Backpack, Stuff.Cloth, -38, high: 76).Says(Sounds.Handle.Zip);
        trolley.Toy(Icons.Anchor, Stuff.Metal, 34, high: 58).Says(Sounds.Tap.Metal);

        Holder floats = room.AddFloatBasket(4540, 640);
        floats.Toy(Icons.RingBuoy, Stuff.Plastic, -52, high: 90).Says(Sounds.Tap.Boing);
        floats.Toy(Icons.Swan, Stuff.Plastic, 16, high: 94).Says(Sounds.Animal.Duck).Tapped.Hops(height: 24);
        floats.Toy(Icons.DivingMask, Stuff.Plastic, 60, high: 60).Says(Sounds.Water.Bubbles);

        room.AddProvisions("Picnic crate", 3080, 730, (Icons.Sushi, 34), (Icons.FriedShrimp, 40), (Icons.Tangerine, 32));
    }

    public static void AddSeasideToys(this Stage room)
    {
        room.Scatter(
        [
            (Icons.Bucket, Stuff.LightMetal, 54, Sounds.Tap.Metal, 820, 726),
            (Icons.SpoutingWhale, Stuff.Plush, 70, Sounds.Water.Squirt, 960, 700),
            (Icons.Sailboat, Stuff.Wood, 70, Sounds.Water.Splash, 1800, 722),
            (Icons.Lobster, Stuff.Plush, 54, Sounds.Tap.Rattle, 2090, 732),
            (Icons.Umbrella, Stuff.Cloth, 64, Sounds.Toy.Inflate, 2770, 700),
            (Icons.Coral, Stuff.Stone, 52, Sounds.Magic.Sparkle, 3880, 712),
            (Icons.Squid, Stuff.Plush, 62, Sounds.Tap.Plop, 4170, 736),
            (Icons.Oyster, Stuff.Stone, 44, Sounds.Magic.Sparkle, 4250, 706),
            (Icons.Shark, Stuff.Plush, 56, Sounds.Water.Bubbles, 5050, 728),
        ]);
    }
}
