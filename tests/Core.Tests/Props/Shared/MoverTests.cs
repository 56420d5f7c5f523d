using Framework.Custom;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>Tests props that move by themselves, such as a cat, a balloon, a train, a backdrop and a butterfly.</summary>
public class MoverTests : FrameworkTest
{
    [Fact]
    public void The_cat_faces_where_it_walks_and_visits_a_one_time_place_once()
    {
        MovePlacesMechanic cat = BuildCat();
        cat.SetUsability(1, Usability.Once);

        // Its picture faces left, and is mirrored by a scale of -1 on the way to the right.
        cat.MoveToNextPosition();
        WaitSeconds(2.2f);
        Assert.Equal((2, -1), (cat.target.X, cat.target.LocalScale.X));
        cat.MoveToPosition(0);
        WaitSeconds(2.2f);
        Assert.Equal((0, 1), (cat.target.X, cat.target.LocalScale.X));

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
        WaitSeconds(2.2f);

        Assert.Contains(Find<MovePlacesMechanic>().target.X, new float[] { 0, 4 });
    }

    [Fact]
    public void A_balloon_drifts_off_and_comes_back()
    {
        MoveTransformByCurve balloon = new GameObject("Balloon").AddComponent<MoveTransformByCurve>();
        balloon.endPosition = new Vector2(3, 2);
        balloon.animationDuration = 1;

        const float MOST_SECONDS_OF_TRIP = 7.2f; // with the rest before it
        WaitUntil(() => balloon.Transform.LocalXY == new Vector2(3, 2), MOST_SECONDS_OF_TRIP);
        Assert.Equal(0.3f, balloon.Transform.LocalScale.X, precision: 2);
        WaitUntil(() => balloon.Transform.LocalXY == Vector2.Zero, MOST_SECONDS_OF_TRIP);
        Assert.Equal(0.8f, balloon.Transform.LocalScale.X, precision: 2);
    }

    [Fact]
    public void A_train_starts_over_at_its_end_and_stops_however_often_it_was_started()
    {
        MovementWithSpeed train = new GameObject("Train").AddComponent<MovementWithSpeed>();
        train.startValue = new(-2, 0);
        train.endValue = new(2, 0);
        train.animationCurve = AnimationCurve.Linear();
        WaitSeconds(3);
        Assert.InRange(train.Transform.X, -1.1f, -0.9f); // it has reached 2, started over at -2, and moved on for a second

        train.PlayTween();
        train.StopTween();
        WaitSeconds(1);
        Assert.InRange(train.Transform.X, -1.1f, -0.9f);
    }

    [Fact]
    public void A_backdrop_goes_on_after_a_pause_and_keeps_its_whole_way_at_every_visit()
    {
        Build(() => new GameObject("Backdrop").AddComponent<GraphicAnimation>().loopAnimations =
        [
            new()
            {
                transformToMoveTo = PointAt(0),
                firstSprite = PointAt(4),
                secondSprite = PointAt(8),
                thirdSprite = PointAt(8),
                duration = 4,
            },
        ]);

        WaitSeconds(3);
        PauseAndResume();
        WaitSeconds(1);
        Assert.InRange(XOfSecondSprite(), 5.5f, 6.2f);
        LeaveAndComeBack();
        Assert.InRange(XOfSecondSprite(), 7, 8);

        static float XOfSecondSprite() => Find<GraphicAnimation>().loopAnimations[0].secondSprite.X;
    }

    [Fact]
    public void A_fountain_dies_down_and_is_ready_again()
    {
        ParticleSystemEmissionLerp fountain = Build(() => new GameObject("Fountain").AddComponent<ParticleSystemEmissionLerp>());
        fountain.particleEntity = fountain.GameObject.AddComponent<ParticleSystemEntity>();
        ParticleSystem water = fountain.particleEntity.GeneratedParticleSystem;

        fountain.Execute();
        WaitSeconds(1);
        Assert.InRange(water.Emission.RateOverTime.Constant, 1, 49);
        WaitSeconds(1.2f);
        Assert.Equal((200, false), (water.Emission.RateOverTime.Constant, water.IsEmitting));
    }

    [Fact]
    public void A_butterfly_flies_from_corner_to_corner_without_a_rest_and_is_further_in_front_the_lower_it_gets()
    {
        SortingGroup depth = Build(() =>
        {
            SortingGroup body = Things.AddObject("Butterfly", 0, 1).AddComponent<SortingGroup>();
            body.GameObject.AddComponent<Butterfly>();
            return body;
        });
        Butterfly butterfly = Find<Butterfly>();

        butterfly.FlyAlong(new(3, 1, 0), new(3, 1, 0), new(3, -1.4f, 0));
        WaitSeconds(2.4f);
        Assert.Equal(2.88f, butterfly.Transform.X, tolerance: 0.001f);
        Assert.Equal(ComponentExtensions.GetOrderByY(1), depth.SortingOrder);

        WaitSeconds(2.2f); // the first line takes 2.5 seconds, the second one is a point, and the last line takes 2 seconds
        const int FRONT_ORDER = 31000; // of all that is below y = 0
        Assert.Equal((new Vector3(3, -1.4f, 0), FRONT_ORDER), (butterfly.Transform.Position, depth.SortingOrder));
    }

    [Fact]
    public void A_butterfly_that_is_stopped_stays_where_it_is()
    {
        Butterfly butterfly = Build(() => Things.AddObject("Butterfly", 0, 1).AddComponent<Butterfly>());
        butterfly.FlyAlong(new Vector3(3, 1, 0));
        WaitSeconds(1.25f);
        butterfly.StopMovement();
        float x = butterfly.Transform.X;
        WaitSeconds(1);
        Assert.InRange(x, 1.4f, 1.6f);
        Assert.Equal(x, butterfly.Transform.X);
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

    /// <summary>Flies from one given point to the next.</summary>
    private sealed class Butterfly : PathFollow
    {
        private readonly Queue<Vector3> _corners = [];

        public void FlyAlong(params Vector3[] corners)
        {
            Array.ForEach(corners, _corners.Enqueue);
            StartMovement();
        }

        public override void StartMovement()
        {
            startPoint = target!.Position;
            endPoint = _corners.Dequeue();
            base.StartMovement();
        }

        protected override void MovementEnded()
        {
            if (_corners.Count > 0) StartMovement();
        }
    }
}
