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
        (Picture Look, Stuff Stuff, float X, float Y, float High, SoundAsset Says)[] toys =
        [
            (Icons.Bucket, Stuff.LightMetal, 820, 726, 54, Sounds.Tap.Metal), (Icons.SpoutingWhale, Stuff.Plush, 960, 700, 70, Sounds.Water.Squirt),
            (Icons.Sailboat, Stuff.Wood, 1800, 722, 70, Sounds.Water.Splash), (Icons.Lobster, Stuff.Plush, 2090, 732, 54, Sounds.Tap.Rattle),
            (Icons.Umbrella, Stuff.Cloth, 2770, 700, 64, Sounds.Toy.Inflate), (Icons.Coral, Stuff.Stone, 3880, 712, 52, Sounds.Magic.Sparkle),
            (Icons.Squid, Stuff.Plush, 4170, 736, 62, Sounds.Tap.Plop), (Icons.Oyster, Stuff.Stone, 4250, 706, 44, Sounds.Magic.Sparkle),
            (Icons.Shark, Stuff.Plush, 5050, 728, 56, Sounds.Water.Bubbles),
        ];
        foreach ((Picture look, Stuff stuff, float x, float y, float high, SoundAsset says) in toys)
            room.Toy(look, stuff, x, y, high).Says(says).Tapped.Hops(height: 24);
    }
}
