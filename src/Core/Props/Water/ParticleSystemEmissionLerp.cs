using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A fountain that dies down, and is ready to spout in full again.</summary>
[Saved]
public class ParticleSystemEmissionLerp : Behaviour
{
    public ParticleSystemEntity? particleEntity;
    // Particles a second.
    public float defaultValue = 200;
    public float endValue;
    public float duration = 2;
    public bool inSaveHierarchy; // it goes on after a load
    public bool revertOnComplete = true;
    public bool stopEntityOnRevert = true;
    public FrameworkEvent onComplete = new();
    public float fromValue;
    public ParticleSystem? particle; // only the save format asks for it
    public bool isOn;

    private Tween? _ramp;

    protected override void Start()
    {
        if (particleEntity == null || !inSaveHierarchy || !isOn) return;
        particleEntity.Play();
        Execute();
    }

    public void Execute()
    {
        if (FindSystem() is not { } system) return;
        fromValue = system.Emission.RateOverTime.Constant;
        isOn = true;
        _ramp?.Kill(); // an older one would stop this one's particles half way, and this one leave the rate at its end
        _ramp = Tweens.Value(system, fromValue, endValue, duration, rate => system.Emission.RateOverTime = rate)
            .WhenComplete(TweenCompleted);
    }

    public void TweenCompleted()
    {
        isOn = false;
        onComplete?.Invoke();
        if (revertOnComplete) Revert();
    }

    public void Revert()
    {
        if (FindSystem() is not { } system) return;
        if (stopEntityOnRevert) particleEntity!.Stop();
        system.Emission.RateOverTime = defaultValue;
    }

    private ParticleSystem? FindSystem() => particle = particleEntity.OrNone()?.GetComponentBelow<ParticleSystem>();
}
