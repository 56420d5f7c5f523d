namespace Engine.Tests;

/// <summary>
/// Tests where particles begin, how they move, and when they end. By default, a system emits ten a second, and each lives for a
/// second and stays where it begins.
/// </summary>
public class ParticleSystemTests : GameTest
{
    private readonly ParticleSystem _steam = Make("Steam");

    [Fact]
    public void It_emits_by_time_and_distance_at_rates_that_may_change_up_to_its_limit()
    {
        WaitSeconds(0.5f);
        Assert.Equal(5, _steam.ParticleCount);

        _steam.Emission.RateOverTime = 0f;
        _steam.Emission.RateOverDistance = 2f; // particles for each unit of the way
        _steam.Main.Space = ParticleSpace.World;
        _steam.Clear();
        _steam.Transform.X = 2;
        Tick(2);
        Assert.Equal([0.5f, 1f, 1.5f, 2f], _steam.Particles.ToArray().Select(particle => particle.Position.X));

        _steam.Emission.RateOverTime = 1000f;
        _steam.Main.MaxParticles = 20;
        Tick();
        Assert.Equal(20, _steam.ParticleCount);
    }

    [Fact]
    public void After_a_stop_the_living_live_out_and_children_follow_only_when_asked()
    {
        ParticleSystem sparks = Make("Sparks");
        sparks.Transform.SetParent(_steam.Transform);
        WaitSeconds(0.5f);
        _steam.Stop(withChildren: false);
        Assert.Equal((false, true, true), (_steam.IsPlaying, _steam.IsLive(withChildren: false), sparks.IsEmitting));

        WaitSeconds(1.1f);
        Assert.Equal((false, true), (_steam.IsLive(withChildren: false), _steam.IsLive()));

        _steam.Stop();
        _steam.Clear();
        Assert.False(_steam.IsLive());
        _steam.Play();
        WaitSeconds(0.2f);
        Assert.Equal((2, 2), (_steam.ParticleCount, sparks.ParticleCount));
    }

    [Fact]
    public void A_pause_holds_everything_and_switching_off_clears_it()
    {
        WaitSeconds(0.5f);
        _steam.Pause();
        WaitSeconds(2);
        Assert.Equal((true, 5), (_steam.IsPaused, _steam.ParticleCount));

        _steam.GameObject.IsActiveSelf = false;
        _steam.Play();
        Assert.False(_steam.IsLive());

        _steam.GameObject.IsActiveSelf = true;
        Assert.True(_steam.IsPlaying);
    }

    [Theory]
    [InlineData(ParticleStopAction.None, true, true)]
    [InlineData(ParticleStopAction.Disable, true, false)]
    [InlineData(ParticleStopAction.Destroy, false, false)]
    public void The_stop_action_comes_with_the_last_particle_of_a_run(ParticleStopAction action, bool exists, bool isActive)
    {
        _steam.Main.Loops = false;
        _steam.Main.Duration = 0.5f;
        _steam.Main.StopAction = action;
        _steam.Stop(); // it hasn't run yet, so this is no end of a run
        Tick(2);

        _steam.Play();
        WaitSeconds(1.4f); // the last particle begins at 0.5 seconds, and lives until 1.5
        Assert.Equal((true, false), (_steam.IsPlaying, _steam.IsEmitting));

        WaitSeconds(0.3f);
        Assert.False(_steam.IsPlaying);
        Assert.Equal(exists, Object.IsAlive(_steam));
        Assert.Equal(isActive, Object.IsAlive(_steam) && _steam.GameObject.IsActiveSelf);
    }

    [Theory]
    [InlineData(ParticleSpace.Local, 3f)]
    [InlineData(ParticleSpace.World, 0f)]
    public void Particles_fall_down_and_drift_with_the_wind_however_their_system_is_turned(ParticleSpace space, float carried)
    {
        _steam.Main.Space = space;
        _steam.Main.GravityModifier = 1f;
        _steam.Main.SimulationSpeed = 0.5f;
        _steam.ForceOverLife.IsEnabled = true;
        _steam.ForceOverLife.Acceleration = new Vector2(8, 0);
        _steam.Transform.Angle = 90;
        _steam.Transform.LocalScale = new Vector3(-1, 1, 0);
        Puff(1);
        _steam.Transform.X = 3;
        WaitSeconds(1);

        // At half speed, half a second has passed. In that time, an acceleration a moves a thing by a × 0.5² ÷ 2.
        AssertNear(new Vector2(carried + 1, -9.81f / 8), _steam.Renderer.Bounds.Center.XY(), 1e-3f);
    }

    [Theory]
    [InlineData(ParticleScaling.Hierarchy, 6f, 6f)]
    [InlineData(ParticleScaling.Local, 2f, 2f)]
    [InlineData(ParticleScaling.Shape, 6f, 1f)]
    public void The_scaling_mode_says_which_scale_counts(ParticleScaling scaling, float distance, float size)
    {
        _steam.Transform.LocalScale = new Vector3(2, 2, 0);
        _steam.Transform.SetParent(new GameObject("Pot") { Transform = { LocalScale = new(3, 3, 0) } }.Transform, keepWorld: false);
        _steam.Main.Scaling = scaling;
        _steam.Shape.IsEnabled = true;
        _steam.Shape.Type = ParticleShapeType.Circle;
        _steam.Shape.RadiusThickness = 0; // particles begin on the circle, at a distance of 1

        Puff(1);
        Assert.Equal(distance, _steam.Renderer.Bounds.Center.Length(), 1e-3f);
        Assert.Equal(size, _steam.Renderer.Bounds.Size.X, 1e-3f);
    }

    [Theory, InlineData(ParticleScaling.Hierarchy), InlineData(ParticleScaling.Local), InlineData(ParticleScaling.Shape)]
    public void What_blows_to_the_right_blows_to_the_left_once_it_is_mirrored(ParticleScaling scaling)
    {
        _steam.Transform.Angle = -90;
        _steam.Transform.SetParent(new GameObject("Dryer") { Transform = { LocalScale = new(-1, 1, 0) } }.Transform, keepWorld: false);
        _steam.Main.Scaling = scaling;
        _steam.Main.Space = ParticleSpace.World;
        _steam.Main.StartSpeed = 2f;
        _steam.Shape.IsEnabled = true;
        _steam.Shape.Type = ParticleShapeType.Cone;
        _steam.Shape.Angle = 0;

        AssertNear(new Vector2(-2, 0), Puff(1)[0].Velocity, 1e-3f);
    }

    [Theory]
    [InlineData(ParticleShapeType.Sphere, -2f, -1f, 2f, 1f)]
    [InlineData(ParticleShapeType.Hemisphere, -2f, 0f, 2f, 1f)]
    [InlineData(ParticleShapeType.Cone, -2f, 0f, 2f, 0f)]
    [InlineData(ParticleShapeType.Box, -1f, -0.5f, 1f, 0.5f)]
    [InlineData(ParticleShapeType.Circle, -2f, -1f, 2f, 1f)]
    [InlineData(ParticleShapeType.Edge, -2f, 0f, 2f, 0f)]
    [InlineData(ParticleShapeType.Donut, -2.4f, -1.2f, 2.4f, 1.2f)]
    public void Each_shape_is_filled_to_its_edges(ParticleShapeType type, float left, float bottom, float right, float top)
    {
        _steam.Shape.IsEnabled = true;
        _steam.Shape.Type = type;
        _steam.Shape.Scale = new Vector3(2, 1, 1);

        Vector2[] places = [.. Puff(1000).Select(particle => particle.Position)];

        AssertNear(new Vector2(left, bottom), places.Aggregate(Vector2.Min), 0.2f);
        AssertNear(new Vector2(right, top), places.Aggregate(Vector2.Max), 0.2f);
    }

    [Theory]
    [InlineData(ParticleMeshShapeType.Vertex, 0.5f)]
    [InlineData(ParticleMeshShapeType.Edge, 0.75f)]
    [InlineData(ParticleMeshShapeType.Triangle, 0.9f)]
    public void A_mesh_is_covered_evenly(ParticleMeshShapeType where, float shareOfTheLarge)
    {
        _steam.Shape.IsEnabled = true;
        _steam.Shape.Type = ParticleShapeType.Mesh;
        _steam.Shape.MeshShapeType = where;

        // Two triangles. The large one, with x > 0, has half of the corners, three quarters of the edges, and nine tenths of the area.
        _steam.Shape.Mesh = new Mesh
        {
            Vertices = [new(1, 0, 0), new(4, 0, 0), new(1, 3, 0), new(-2, 0, 0), new(-1, 0, 0), new(-2, 1, 0)],
            Triangles = [0, 1, 2, 3, 4, 5],
        };

        Vector2[] places = [.. Puff(1000).Select(particle => particle.Position)];

        Assert.Equal(shareOfTheLarge, places.Count(place => place.X > 0) / 1000f, 0.05f);
        // No particle begins beyond the slanting side of its triangle.
        Assert.All(places, place => Assert.True(place.X + place.Y <= (place.X > 0 ? 4.001f : -0.999f)));
    }

    [Fact]
    public void A_stretched_particle_lies_along_its_way()
    {
        _steam.Main.StartSpeed = 10f;
        _steam.Main.StartSize = 0.1f;
        _steam.Transform.Angle = 90;
        _steam.Renderer.RenderMode = ParticleRenderMode.Stretched;
        _steam.Renderer.VelocityScale = 0.1f;

        Puff(1);
        AssertNear(new Vector2(1.2f, 0.1f), _steam.Renderer.Bounds.Size.XY()); // 1 for its speed, and twice its size
    }

    [Fact]
    public void A_copy_has_every_module_for_itself_and_no_particles()
    {
        _steam.Main.StartSize = (1f, 2f);
        _steam.Shape.Radius = 3;
        _steam.Renderer.LengthScale = 4;
        _steam.ColorOverLife = Gradient.Fading((0, 0.5f));
        _steam.SizeOverLife = AnimationCurve.Constant(6);
        Puff(5);

        ParticleSystem copy = Object.Clone(_steam);
        _steam.Shape.Radius = 0;
        _steam.ColorOverLife.AlphaKeys = [];

        Assert.Equal((new ParticleValue(1, 2), 3f, 4f), (copy.Main.StartSize, copy.Shape.Radius, copy.Renderer.LengthScale));
        Assert.Equal((0.5f, 6f, 0), (copy.ColorOverLife!.Evaluate(0).A, copy.SizeOverLife!.Evaluate(0), copy.ParticleCount));

        Tick();
        Assert.Equal(5, copy.ParticleCount);
    }

    /// <summary>Adds a system whose particles live for a second and stay where they begin.</summary>
    private static ParticleSystem Make(string name)
    {
        ParticleSystem system = new GameObject(name).AddComponent<ParticleSystem>();
        system.Main.StartLifetime = 1f;
        system.Main.StartSpeed = 0f;
        system.Shape.IsEnabled = false;
        return system;
    }

    /// <summary>Emits some particles at once, and returns them.</summary>
    private Particle[] Puff(int count)
    {
        _steam.Emission.RateOverTime = 0f;
        _steam.Emission.Burst = count;
        Tick();
        Assert.Equal(count, _steam.ParticleCount);
        return _steam.Particles.ToArray();
    }
}
