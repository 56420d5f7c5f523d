using Framework.Custom;

namespace Core.Tests;

/// <summary>Tests a cat that walks between three cushions, at x = 0, 2 and 4.</summary>
public class WalkingAnimalTests : FrameworkTest
{
    private const float WALK_SECONDS = 2.2f; // enough for the cat's way from one cushion to another

    [Fact]
    public void The_cat_faces_where_it_walks_and_visits_a_one_time_place_once()
    {
        MovePlacesMechanic cat = BuildCat();
        cat.SetUsability(1, Usability.Once);

        // Its picture faces left, and is mirrored by a scale of -1 on the way to the right.
        cat.MoveToNextPosition();
        WaitSeconds(WALK_SECONDS);
        Assert.Equal(2, cat.target.X);
        Assert.Equal(-1, cat.target.LocalScale.X);

        cat.MoveToPosition(0);
        WaitSeconds(WALK_SECONDS);
        Assert.Equal(0, cat.target.X);
        Assert.Equal(1, cat.target.LocalScale.X);

        // The cushion at 2 is closed now. The cat doesn't skip it, but a random walk can only lead to the last cushion.
        cat.MoveToNextPosition();
        Assert.False(cat.isMoving);
        cat.MoveToRandomPosition();
        Assert.Equal(2, cat.CurrentIndex);
    }

    [Fact]
    public void A_cat_that_was_saved_under_way_walks_on_to_another_place()
    {
        BuildCat().MoveToPosition(1);
        WaitSeconds(1);
        Restart();
        WaitSeconds(WALK_SECONDS);

        Assert.Contains(Find<MovePlacesMechanic>().target.X, new float[] { 0, 4 }); // the cat was on its way to 2
    }

    private static Transform PointAt(float x) => Things.AddObject("Point", x, 1).Transform;

    /// <summary>Builds a cat at x = 0 that walks between cushions at 0, 2 and 4.</summary>
    private MovePlacesMechanic BuildCat()
    {
        MovePlacesMechanic cat = Build(() =>
        {
            MovePlacesMechanic built = new GameObject("Cushions").AddComponent<MovePlacesMechanic>();
            built.target = PointAt(0);
            built.places = [new() { position = PointAt(0) }, new() { position = PointAt(2) }, new() { position = PointAt(4) }];
            return built;
        });
        Tick();
        return cat;
    }
}
