using Framework.Custom;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>Tests props that move by themselves, such as a balloon, a train, a backdrop and a fountain.</summary>
public class MoverTests : FrameworkTest
{
    [Fact]
    public void A_balloon_drifts_off_and_comes_back()
    {
        MoveTransformByCurve balloon = new GameObject("Balloon").AddComponent<MoveTransformByCurve>();
        balloon.endPosition = new Vector2(3, 2);
        balloon.animationDuration = 1;

        const float MAX_TRIP_SECONDS = 7.2f; // a rest of at most 6 seconds, and a way of one second
        WaitUntil(() => balloon.Transform.LocalXY == new Vector2(3, 2), MAX_TRIP_SECONDS);
        Assert.Equal(0.3f, balloon.Transform.LocalScale.X, precision: 2); // small in the distance
        WaitUntil(() => balloon.Transform.LocalXY == Vector2.Zero, MAX_TRIP_SECONDS);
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

        train.PlayTween(); // starts the running train once more
        train.StopTween();
        WaitSeconds(1);
        Assert.InRange(train.Transform.X, -1.1f, -0.9f);
    }

    [Fact]
    public void A_backdrop_goes_on_after_a_pause_and_keeps_its_whole_way_at_every_visit()
    {
        // The second sprite goes from 8 to 0 in 4 seconds, again and again.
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
        PauseAndResume(); // the backdrop begins anew
        WaitSeconds(1);
        Assert.InRange(XOfSecondSprite(), 5.5f, 6.2f);

        LeaveAndComeBack(); // and so it does after a load, from 8 and not from where the sprite was
        Assert.InRange(XOfSecondSprite(), 7, 8);

        static float XOfSecondSprite() => Find<GraphicAnimation>().loopAnimations[0].secondSprite.X;
    }

    [Fact]
    public void A_fountain_dies_down_and_is_ready_again()
    {
        ParticleSystemEmissionLerp fountain = Build(() => new GameObject("Fountain").AddComponent<ParticleSystemEmissionLerp>());
        fountain.particleEntity = fountain.GameObject.AddComponent<ParticleSystemEntity>();
        ParticleSystem water = fountain.particleEntity.GeneratedParticleSystem;

        const float FULL_RATE = 200; // particles a second
        fountain.Execute();
        WaitSeconds(1);
        Assert.InRange(water.Emission.RateOverTime.Constant, 1, 49); // on the way from 50 to 0, which takes 2 seconds

        WaitSeconds(1.2f);
        Assert.Equal(FULL_RATE, water.Emission.RateOverTime.Constant);
        Assert.False(water.IsEmitting);
    }

    private static Transform PointAt(float x) => Things.AddObject("Point", x, 1).Transform;
}
