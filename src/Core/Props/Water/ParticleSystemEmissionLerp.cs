using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Lets a spray of particles, such as the water of a drinking fountain, die down bit by bit and then stop.</summary>
[Saved]
public class ParticleSystemEmissionLerp : Behaviour
{
    public ParticleSystemEntity? particleEntity; // the spray
    public float defaultValue = 200; // particles a second of the full spray
    public float endValue; // particles a second when the spray has died down
    public float duration = 2; // seconds that the spray takes to die down
    public bool inSaveHierarchy; // a spray that was dying down when the room was saved does so again after it is loaded
    public bool revertOnComplete = true; // makes the spray ready for the next time as soon as it has died down: see Revert
    public bool stopEntityOnRevert = true;
    public FrameworkEvent onComplete = new();
    public float fromValue; // particles a second when the spray began to die down
    public ParticleSystem? particle; // only the save format asks for it
    public bool isOn; // the spray is dying down

    private Tween? _dyingDown;

    protected override void Start()
    {
        if (particleEntity == null || !inSaveHierarchy || !isOn) return;
        particleEntity.Play();
        Execute();
    }

    /// <summary>Makes the spray die down from now on.</summary>
    public void Execute()
    {
        if (FindSystem() is not { } system) return;
        fromValue = system.Emission.RateOverTime.Constant;
        isOn = true;
        _dyingDown?.Kill(); // otherwise the end of the earlier one would stop the spray too soon
        _dyingDown = Tweens.Value(system, fromValue, endValue, duration, rate => system.Emission.RateOverTime = rate)
            .WhenComplete(TweenCompleted);
    }

    public void TweenCompleted()
    {
        isOn = false;
        onComplete?.Invoke();
        if (revertOnComplete) Revert();
    }

    /// <summary>Stops the spray, and sets it to its full strength for the next time that it is played.</summary>
    public void Revert()
    {
        if (FindSystem() is not { } system) return;
        if (stopEntityOnRevert) particleEntity!.Stop();
        system.Emission.RateOverTime = defaultValue;
    }

    private ParticleSystem? FindSystem()
    {
        particle = particleEntity.OrNone()?.GetComponentBelow<ParticleSystem>();
        return particle;
    }
}
