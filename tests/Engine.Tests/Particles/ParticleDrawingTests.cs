namespace Engine.Tests;

/// <summary>Tests how particles are drawn. They live for a second and stay where they begin.</summary>
public class ParticleDrawingTests : DrawingTest
{
    private readonly ParticleSystem _system;

    public ParticleDrawingTests()
    {
        _system = new GameObject("Steam").AddComponent<ParticleSystem>();
        _system.Main.StartSpeed = 0f;
        _system.Main.StartLifetime = 1f;
    }

    [Fact]
    public void A_new_start_colour_reaches_only_the_newborn_and_a_new_gradient_all()
    {
        _system.Emission.RateOverTime = 30f; // one in each frame
        _system.Main.StartColor = Color.Yellow;
        Tick();
        _system.Main.StartColor = Color.Cyan;
        Assert.Equal([new(255, 255, 0, 255), new(0, 255, 255, 255)], DrawFrame().Select(quad => quad.Color));

        _system.Stop();
        _system.ColorOverLife = Gradient.Through((0, Color.Magenta)); // takes the green out of both colours
        Assert.Equal([new(255, 0, 0, 255), new(0, 0, 255, 255)], DrawFrame().Select(quad => quad.Color));
    }

    [Fact]
    public void A_mask_is_drawn_only_for_particles_that_live()
    {
        new GameObject("Mask").AddComponent<SpriteMask>().Sprite = Square();
        _system.Renderer.MaskInteraction = MaskInteraction.Outside;
        _system.Emission.RateOverTime = 0;
        Assert.Empty(DrawFrame());

        _system.Emission.RateOverTime = 30;
        Assert.Equal([Shading.MaskShape, Shading.OutsideMask], DrawFrame().Select(quad => quad.Shading));
    }

    [Fact]
    public void A_running_system_allocates_nothing()
    {
        Card.IsRecording = false;
        _system.Emission.RateOverTime = 300f;
        _system.ColorOverLife = Gradient.Fading((0, 1), (1, 0));
        _system.SizeOverLife = AnimationCurve.EaseInOut();
        WaitSeconds(2);

        AssertAllocatesNothing(() => Tick(30));
        Assert.InRange(_system.ParticleCount, 290, 310);
        Assert.True(Card.BatchCount > 0);
    }
}
