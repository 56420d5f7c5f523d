using Content.Cooking;
using static Content.Pictures.Plants;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content.Plants;

/// <summary>A tree on which pears grow one after another, and fall when it is shaken.</summary>
public static class FruitTrees
{
    private const float GROWS_EVERY = 8; // seconds

    private static readonly Asset<GameObject> _pear = Toy.Template("Pear", () => Foods.Pear.New().Hangs().MadeOnce());

    private static readonly (float X, float Y)[] _twigs =
        [(-120, -256), (-62, -310), (12, -352), (84, -300), (136, -242), (-36, -232), (50, -232)];

    public static void AddFruitTree(this Stage room, float x, float y)
    {
        Piece tree = room.Stand("Fruit tree", x, y, shadow: 50).BeyondLamps();
        Piece look = tree.Thing("Look").Layers(FruitTree);
        look.SnowCovers(FruitTreeSnow1, FruitTreeSnow2, FruitTreeSnow3);
        tree.Shelf(-66, 66, -436).MadeOf(Grounds.Grass);
        Moment shaken = look.TouchArea(0, -230, 330, 460)
            .Pressed().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -260);

        // The first fruits are there already.
        Holder[] twigs = [.. _twigs.Select(twig => tree.Hook(twig.X, twig.Y))];
        ConstantSimpleSpawner spawner = tree.Add<ConstantSimpleSpawner>();
        spawner.items = [_pear.Value];
        spawner.spawnTransform = twigs[0].Transform;
        spawner.spawnAtStart = true;
        spawner.doNotDestroy = true;
        spawner.beginFallAfter = false;
        spawner.spawnTimeLimit = 0.5f;
        Talloway1RandomSpawner growth = tree.Add<Talloway1RandomSpawner>();
        growth.positions = [.. twigs.Select(twig => twig.Transform)];
        growth.spawner = spawner;
        growth.timeToWait = GROWS_EVERY;

        DynamicGetComponent twig = tree.Finder<Socket>(Where.Parent);
        spawner.ItemSpawned
            .WireCall(pear => twig.SetTarget(pear)).WireCall(pear => twig.Supplied<Socket>().TryToReceive(pear))
            .WireCall(() => twig.SetTarget(twig.Transform));
        foreach (Socket socket in twigs.Select(each => each.Socket))
            shaken.Event.WireCall(() => socket.TryToRemoveAll(drop: true, supressErrors: true));
    }
}
