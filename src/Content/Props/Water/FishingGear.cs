using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>Toys for anglers: a toy fishing pole, a bucket for fish, a landing net and a box of baits.</summary>
public static class FishingGear
{
    /// <summary>A toy pole for fishing games. It is held over something to catch a thing there, and needs no bait.</summary>
    public static readonly ToyKind Pole = new(Icons.FishingPole, Stuff.Wood, Height: 94, Sounds.Handling.Rolling)
    {
        SetUp = toy => toy.NoticedBy(AnglingTag).Tapped.Swings(),
        GrippedAt = new(10, -28),
    };

    /// <summary>A bucket in which fish stand on their tails.</summary>
    public static readonly ToyKind Bucket = new(FishBucketBack, Stuff.LightMetal)
    {
        Name = "Fish bucket",
        SetUp = toy =>
        {
            toy.Carries(FishBucketFront, bottom: -50, capacity: 3).Tapped.Puffs(Puff.Drops, 0, -70);
            toy.Inside.TakesOnly(SocketTagValues.CONTAINER_BAG, FishHooks.BucketTag); // small toys, and fish, which stand upright
        },
        GrippedAt = new(0, -106),
    };

    /// <summary>The tag of places over which a toy pole is held to catch something.</summary>
    public static readonly Asset<SocketTag> AnglingTag = SocketTagValues.DefineTag("ANGLING");

    private const float BAIT_BOX_HEIGHT = 92; // pixels
    private const float BAIT_SPACING = 34; // pixels

    /// <summary>Makes a landing net. It catches any fish that it touches while a finger moves it through the water.</summary>
    public static Toy NewNet()
    {
        TriggerEvents trigger = null!; // set below, in the function that the constructor of the toy calls
        var net = new Toy("Landing net", Stuff.Wood, look =>
        {
            look.Put(NetBack);

            // A net has no bait. With the special one, which all fish like, it catches them all.
            trigger = look.AddFishHook(Bait.Special, 0, -30, FishHooks.NetTag, radius: 46);
            look.Put(NetFront);
        });

        // The trigger is off at first.
        net.PickedUp.Event.WireSet(() => trigger.IsEnabled, true);
        net.LetGo.Event.WireSet(() => trigger.IsEnabled, false);
        return net.GrippedAt(0, 70);
    }

    /// <summary>Makes a box with these baits in a row, and room for two more things.</summary>
    public static Toy NewBaitBox(params Bait[] baits)
    {
        Toy box = Toy.FromPicture(BaitBoxBack, Stuff.Plastic, BAIT_BOX_HEIGHT).Named("Bait box");
        box.Carries(BaitBoxFront, bottom: -20, capacity: baits.Length + 2);
        foreach ((int index, Bait bait) in baits.Index())
        {
            float placesFromMiddle = index - (baits.Length - 1) / 2f;
            box.Inside.AddToy(bait.New(), placesFromMiddle * BAIT_SPACING);
        }
        return box;
    }
}
