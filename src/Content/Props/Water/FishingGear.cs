using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>What anglers have beside their rods.</summary>
public static class FishingGear
{
    public static readonly ToyKind Pole = new(Icons.FishingPole, Stuff.Wood, 94, Sounds.Handle.Rolling)
    {
        Powers = toy => toy.HoversOver(AnglingTag).Tapped.Swings(),
        GrippedAt = new(10, -28),
    };

    /// <summary>Fish stand in it on their tails.</summary>
    public static readonly ToyKind Bucket = new(FishBucketBack, Stuff.LightMetal)
    {
        Name = "Fish bucket",
        Powers = toy =>
        {
            toy.Carries(FishBucketFront, bottom: -50, capacity: 3).Tapped.Puffs(Puff.Drops, 0, -70);
            toy.Inside.Taking(SocketTagValues.CONTAINER_BAG, FishHooks.BucketTag);
        },
        GrippedAt = new(0, -106),
    };

    /// <summary>What a pole is held over to catch something.</summary>
    public static readonly Asset<SocketTag> AnglingTag = SocketTagValues.DefineTag("ANGLING");

    private const float BOX_HIGH = 92;
    private const float BAITS_APART = 34;

    /// <summary>Drawn through the water, it scoops up a fish.</summary>
    public static Toy NewNet()
    {
        TriggerEvents mesh = null!;
        var net = new Toy("Landing net", Stuff.Wood, look =>
        {
            look.Put(NetBack);
            mesh = look.AddFishHook(Bait.Special.Name, 0, -30, FishHooks.NetTag, radius: 46);
            look.Put(NetFront);
        });
        net.PickedUp.Event.WireSet(() => mesh.IsEnabled, true);
        net.LetGo.Event.WireSet(() => mesh.IsEnabled, false);
        return net.GrippedAt(0, 70);
    }

    /// <summary>It holds these baits.</summary>
    public static Toy NewBaitBox(params Bait[] baits)
    {
        Toy box = Toy.Loose(BaitBoxBack, Stuff.Plastic, BOX_HIGH).Named("Bait box").Carries(BaitBoxFront, bottom: -20, baits.Length + 2);
        foreach ((int i, Bait bait) in baits.Index()) box.Inside.Take(bait.New(), (i - (baits.Length - 1) / 2f) * BAITS_APART);
        return box;
    }
}
