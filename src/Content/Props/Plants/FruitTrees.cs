using Content.Cooking;
using static Content.Pictures.Plants;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content.Plants;

/// <summary>Pear trees. Every few seconds, a new pear grows on one of the twigs. At a touch, all pears fall down.</summary>
public static class FruitTrees
{
    private const float SECONDS_BETWEEN_PEARS = 8;

    private static readonly Asset<GameObject> _pear = Toy.Template("Pear", () => Foods.Pear.New().HangsOnHooks().NeverComesBack());

    /// <summary>Where pears grow, in pixels from the foot of the tree.</summary>
    private static readonly (float X, float Y)[] _twigs =
        [(-120, -256), (-62, -310), (12, -352), (84, -300), (136, -242), (-36, -232), (50, -232)];

    public static void AddFruitTree(this Stage room, float x, float y)
    {
        Piece tree = room.AddFurniture("Fruit tree", x, y, shadowRadius: 50).IgnoredByLamps();
        Piece look = tree.AddGroup("Look").Layers(FruitTree);
        look.SnowCovers(FruitTreeSnow1, FruitTreeSnow2, FruitTreeSnow3);
        tree.AddShelf(left: -66, right: 66, y: -436).MadeOf(Grounds.Grass);
        Moment shaken = look.TouchArea(0, -230, width: 330, height: 460)
            .Pressed().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -260);

        Holder[] twigs = [.. _twigs.Select(twig => tree.AddHook(twig.X, twig.Y))];
        tree.GrowsPears(twigs);
        foreach (Holder twig in twigs)
        {
            Socket socket = twig.Socket;
            shaken.Event.WireCall(() => socket.TryToRemoveAll(drop: true, supressWarnings: true));
        }
    }

    /// <summary>
    /// Lets pears grow on the twigs. The first one is there from the beginning. Every few seconds, one component then chooses a twig, and
    /// lets another one make a pear there.
    /// </summary>
    private static void GrowsPears(this Piece tree, Holder[] twigs)
    {
        ConstantSimpleSpawner maker = tree.Add<ConstantSimpleSpawner>();
        maker.items = [_pear.Value];
        maker.spawnTransform = twigs[0].Transform;
        maker.spawnAtStart = true;
        maker.doNotDestroy = true; // pears don't vanish by themselves
        maker.beginFallAfter = false; // they hang until somebody shakes the tree
        maker.spawnTimeLimit = 0.5f; // far less than the time between two pears, which the other component keeps

        Talloway1RandomSpawner chooser = tree.Add<Talloway1RandomSpawner>();
        chooser.positions = [.. twigs.Select(twig => twig.Transform)];
        chooser.spawner = maker;
        chooser.timeToWait = SECONDS_BETWEEN_PEARS;

        // A new pear is only a child of its twig. The socket of the twig has to take it, or it wouldn't hang there. A saved tree can't hold
        // code that looks for this socket, and so a component does it.
        DynamicGetComponent twigOfPear = tree.AddFinder<Socket>(Where.Parent);
        maker.ItemSpawned
            .WireCall(pear => twigOfPear.SetTarget(pear))
            .WireCall(pear => twigOfPear.Supplied<Socket>().TryToReceive(pear))
            .WireCall(() => twigOfPear.SetTarget(twigOfPear.Transform)); // no save file may refer to a pear that is carried away
    }
}
