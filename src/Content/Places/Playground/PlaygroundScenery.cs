using Content.Plants;
using Content.Toys;
using static Content.Pictures.Playground;
using static Content.Pictures.Street;

namespace Content;

/// <summary>What is behind the fence of the playground: the trees, and a balloon that drifts in the sky.</summary>
internal static class PlaygroundScenery
{
    private const float SECONDS_TO_NEXT_BALLOON = 20;

    private static readonly Asset<GameObject> _balloon = Toy.Template("Stray balloon",
        () => Balloons.NewHeliumBalloon(Balloons.CORAL, Pictures.Home.BalloonRound));

    public static void AddPlaygroundTrees(this Backdrop scenery)
    {
        scenery.AddTree(TreeBirch, 1090, Sounds.Animal.Bird);
        scenery.AddAppleTree(1690, Sounds.Animal.Chick);
        scenery.AddTree(TreeBlossom, 2380, Sounds.Animal.Bee);
        scenery.AddTree(TreeBirch, 3010, Sounds.Animal.Owl);
        scenery.AddAppleTree(4270, Sounds.Animal.Bird);
        scenery.AddTree(TreeBlossom, 5220, Sounds.Animal.Chick);
        scenery.AddTree(TreeBirch, 6860, Sounds.Animal.Bird);
    }

    /// <summary>Adds a balloon that drifts to and fro over the hills. Some time after it was caught, another one comes.</summary>
    public static void AddStrayBalloon(this Backdrop scenery, float x, float y)
    {
        const float STRING_LENGTH = 100; // the pivot of the picture is at the lower end of the balloon's string
        Piece sky = scenery.AddGroup("Stray balloon", x, y + STRING_LENGTH);
        Piece balloon = sky.AddGroup("Drifting").Scaled(0.8f);
        balloon.Put(BalloonRed);

        Switch caught = sky.AddSwitch().Hides(balloon);
        caught.TurnsOffAfter(SECONDS_TO_NEXT_BALLOON);
        balloon.Dispenses(_balloon).Sounds(Sounds.Toy.Squeak).TurnsOn(caught);

        // Moves the balloon to its end position and back, for ever. Far away, the balloon is smaller.
        MoveTransformByCurve drift = balloon.Add<MoveTransformByCurve>();
        var curve = AnimationCurve.Through((0, 0), (0.5f, 0.6f), (1, 1)); // the balloon rises a little faster at first
        drift.movementCurve = curve;
        drift.revertMovementCurve = curve; // the way back
        drift.endPosition = Board.Offset(420, -130);
    }
}
