namespace Bench;

/// <summary>Measures a tick while many things move at once, each in one of three ways: by tweens, as particles, or by animators.</summary>
public class MotionBench : GameBench
{
    private const int TICKS_UNTIL_ALL_MOVE = 90; // more than a particle lives

    // Two endless tweens on each of 250 things. Both take a second each time.
    [GlobalSetup(Target = nameof(Tick500Tweens))]
    public void StartTweens() => StartMoving(things: 250, thing =>
    {
        thing.Transform.TweenPosition(Vector3.One, 1).Eased(Ease.OutBack).Looping(Tween.ENDLESS, LoopKind.BackAndForth);
        thing.Transform.TweenRotation(90, 1).Looping();
    });

    // 20 sources, each with 125 particles a second that live for two seconds.
    [GlobalSetup(Target = nameof(Tick5000Particles))]
    public void StartParticles() => StartMoving(things: 20, thing =>
    {
        ParticleSystem system = thing.AddComponent<ParticleSystem>();
        system.Emission.RateOverTime = 125f;
        system.Main.StartLifetime = 2f;
        system.Main.GravityModifier = 1f;
    });

    // Each thing hops, sways and grows. The pairs are a second and the value at that time.
    [GlobalSetup(Target = nameof(Tick100Animators))]
    public void StartAnimators() => StartMoving(things: 100, thing =>
    {
        AnimationClip hop = new AnimationClip("Hop") { Loops = true }
            .Y(AnimationClip.ITSELF, (0, 0), (0.3f, 1), (0.6f, 0))
            .Angle(AnimationClip.ITSELF, (0, -5), (0.3f, 5), (0.6f, -5))
            .Scale(AnimationClip.ITSELF, (0, 1), (0.6f, 1.1f));
        var controller = new AnimatorController();
        controller.AddState(hop);
        thing.AddComponent<Animator>().Controller = controller;
    });

    [Benchmark]
    public void Tick500Tweens() => Game.Tick();

    [Benchmark]
    public void Tick5000Particles() => Game.Tick();

    [Benchmark]
    public void Tick100Animators() => Game.Tick();

    private void StartMoving(int things, Action<GameObject> setMoving)
    {
        StartGame(new GameSetup());
        for (var i = 0; i < things; i++) setMoving(new GameObject("Thing"));
        RunTicks(TICKS_UNTIL_ALL_MOVE);
    }
}
