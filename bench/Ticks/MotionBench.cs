namespace Bench;

/// <summary>A tick, without drawing, in which much moves: far more than any room has.</summary>
public class MotionBench : GameBench
{
    [GlobalSetup(Target = nameof(Tick500Tweens))]
    public void StartTweens() => Start(250, thing =>
    {
        thing.Transform.TweenPosition(Vector3.One, 1).Eased(Ease.OutBack).Looping(Tween.ENDLESS, LoopKind.BackAndForth);
        thing.Transform.TweenRotation(90, 1).Looping();
    });

    [GlobalSetup(Target = nameof(Tick5000Particles))]
    public void StartParticles() => Start(20, thing =>
    {
        ParticleSystem system = thing.AddComponent<ParticleSystem>();
        system.Emission.RateOverTime = 125f;
        system.Main.StartLifetime = 2f;
        system.Main.GravityModifier = 1f;
    });

    [GlobalSetup(Target = nameof(Tick100Animators))]
    public void StartAnimators() => Start(100, thing =>
    {
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Hop") { Loops = true }
            .Y("", (0, 0), (0.3f, 1), (0.6f, 0)).Angle("", (0, -5), (0.3f, 5), (0.6f, -5)).Scale("", (0, 1), (0.6f, 1.1f)));
        thing.AddComponent<Animator>().Controller = controller;
    });

    [Benchmark]
    public void Tick500Tweens() => Game.Tick();

    [Benchmark]
    public void Tick5000Particles() => Game.Tick();

    [Benchmark]
    public void Tick100Animators() => Game.Tick();

    private void Start(int things, Action<GameObject> setMoving)
    {
        StartGame(new GameSetup());
        for (var i = 0; i < things; i++) setMoving(new GameObject("Thing"));
        RunTicks(90);
    }
}
