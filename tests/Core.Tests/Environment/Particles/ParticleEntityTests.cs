using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// Particle systems aren't saved. So a <see cref="ParticleSystemEntity"/>, which is saved, creates one from its fields, and does so again
/// after each load.
/// </summary>
public class ParticleEntityTests : FrameworkTest
{
    [Fact]
    public void It_builds_its_system_and_after_a_load_again_in_its_new_colours()
    {
        ParticleSystemEntity steam = AddEntity(entity => entity.lifetime = new Vector2(2, 3));
        WaitSeconds(1);
        Assert.InRange(steam.GeneratedParticleSystem.ParticleCount, 49, 53); // 50 a second, and none has gone yet

        steam.ChangeColor(Color.Green);
        LeaveAndComeBack();

        ParticleSystem rebuilt = Find<ParticleSystem>("ParticleSystem");
        Assert.Equal((new(Color.Green, Color.Green), new(2, 3)), (rebuilt.Main.StartColor, rebuilt.Main.StartLifetime));
        Assert.True(rebuilt.IsPlaying);
    }

    [Fact]
    public void A_template_is_copied_when_first_needed_and_changed_with_all_below_it()
    {
        ParticleSystem template = new GameObject("Steam").AddComponent<ParticleSystem>();
        template.Renderer.RenderMode = ParticleRenderMode.Stretched;
        new GameObject("Drops", template.Transform).AddComponent<ParticleSystem>();
        ParticleSystemEntity steam = AddEntity(entity =>
        {
            entity.template = template;
            entity.autoCreate = false;
            entity.simulationSpeed = 1.5f;
        });
        Assert.False(steam.HasSystem);

        ParticleSystem[] systems = steam.LoadSubParticleSystems(); // the main one, and those below it
        Assert.Equal(["Steam (Entity Clone)", "Drops"], systems.Select(system => system.Name));
        Assert.Equal(ParticleRenderMode.Stretched, systems[0].Renderer.RenderMode);

        // Each call multiplies the speed of the entity, which stays at 1.5.
        steam.MultiplySimulationSpeedRecursive(2);
        steam.MultiplySimulationSpeedRecursive(2);
        Assert.Equal([3, 3], systems.Select(system => system.Main.SimulationSpeed));

        steam.ChangeColor(Color.Green, index: 1);
        steam.ChangeColor(Color.Green, index: 2); // there is no such system
        Assert.Equal([Color.Red, Color.Green], systems.Select(system => system.Main.StartColor.First));
    }

    // An entity that finds a system below itself uses that one, and builds none.
    [Fact]
    public void An_adopted_system_keeps_its_own_settings()
    {
        ParticleSystemEntity steam = AddEntity(entity => new GameObject("Own", entity.Transform).AddComponent<ParticleSystem>());

        steam.ChangeSimulationSpeed(4);
        steam.ChangeColor(Color.Green, index: 0);

        ExpectError("can not change colors by index before Init on Steam!");
        Assert.Equal("Own", steam.GeneratedParticleSystem.Name);
        Assert.Equal(1, steam.GeneratedParticleSystem.Main.SimulationSpeed);
    }

    [Theory]
    [InlineData(ParticleStopAction.Destroy, false, true)]
    [InlineData(ParticleStopAction.Destroy, true, false)] // a puff that was stopped by hand may be played again
    [InlineData(ParticleStopAction.None, false, false)]
    public void A_puff_goes_with_its_last_particle(ParticleStopAction stopAction, bool isStoppedByHand, bool isDestroyed)
    {
        ParticleSystemEntity puff = AddEntity(entity =>
        {
            entity.loop = false;
            entity.stopAction = stopAction;
            entity.destroyEntityOnEnd = true;
        });
        int reportedEnds = 0;
        puff.onDestroyed += (_, _, _) => reportedEnds++;

        puff.Play(); // it plays already, and must not report its end twice
        if (isStoppedByHand) puff.Stop();
        WaitSeconds(3);

        Assert.Equal(isDestroyed ? 1 : 0, reportedEnds);
        Assert.Equal(isDestroyed, puff == null);
    }

    [Fact]
    public void Foam_comes_from_the_outline_and_thins_out()
    {
        ParticleSystemEntity foam = AddEntity(entity =>
        {
            entity.autoPlay = false;
            entity.rate = new(40); // particles a second
            entity.speed = Vector2.Zero;
            entity.gravity = Vector2.Zero;
        });
        var player = new ShapedParticleSystemPlayer { particleEntity = foam, stopDelay = 1 };
        ParticleSystem system = foam.GeneratedParticleSystem;

        // The foam comes from the triangle around the head.
        player.PlayParticle(Triangle(Things.AddObject("Head", 5, 2)));
        WaitSeconds(1);
        AssertNear(new Vector2(5, 2), system.Transform.PositionXY);
        Assert.NotEqual(0, system.ParticleCount);
        Assert.All(system.Particles.ToArray(), bubble => Assert.InRange(bubble.Position.X + bubble.Position.Y, 2, 3.001f));

        // A slow stop halves the rate at once, and again after each second. When it is cancelled, the rate stays.
        player.StopParticle(instant: false, foam);
        WaitSeconds(1.1f);
        player.CancelStopParticle();
        WaitSeconds(3);
        Assert.Equal(40 / 2 / 2, system.Emission.RateOverTime.Constant);
        Assert.True(system.IsPlaying);

        player.StopParticle(instant: false, foam);
        WaitUntil(() => !system.IsLive());
    }

    [Fact]
    public void A_polygon_gives_its_shape_at_every_visit_and_is_felt_by_nothing()
    {
        AddEntity(entity =>
            entity.GameObject.AddComponent<ParticleSystemPolygonShape>().polygonCollider = Triangle(entity.GameObject));
        LeaveAndComeBack();

        Assert.Equal(3, Find<ParticleSystemEntity>().GeneratedParticleSystem.Shape.Mesh?.Triangles.Length);
        Assert.False(Find<PolygonCollider2D>().IsEnabled); // so that nothing can touch it
    }

    // Adds a triangle, in which x + y is at least 2 and at most 3.
    private static PolygonCollider2D Triangle(GameObject owner)
    {
        PolygonCollider2D triangle = owner.AddComponent<PolygonCollider2D>();
        triangle.Points = [new(1, 1), new(2, 1), new(1, 2)];
        return triangle;
    }

    private ParticleSystemEntity AddEntity(Action<ParticleSystemEntity> setUp) => Build(() =>
    {
        ParticleSystemEntity entity = new GameObject("Steam").AddComponent<ParticleSystemEntity>();
        setUp(entity);
        return entity;
    });
}
