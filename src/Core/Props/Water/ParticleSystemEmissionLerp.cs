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
    public bool inSaveHierarchy; // whether a spray that was dying down when the room was saved begins to die down again after a load
    public bool revertOnComplete = true; // whether Revert is called when the spray has died down
    public bool stopEntityOnRevert = true; // whether Revert stops the spray
    public FrameworkEvent onComplete = new(); // the spray has died down
    public float fromValue; // particles a second when the spray began to die down
    public ParticleSystem? particle; // the particles of the spray; only the save format asks for them
    public bool isOn; // the spray is dying down

    private Tween? _dyingDown;

    protected override void Start()
    {
        bool wasDyingDown = inSaveHierarchy && isOn; // when the room was saved
        if (particleEntity == null || !wasDyingDown) return;
        particleEntity.Play();
        Execute();
    }

    /// <summary>Makes the spray die down from now on.</summary>
    public void Execute()
    {
        if (FindSystem() is not { } system) return;
        fromValue = system.Emission.RateOverTime.Constant;
        isOn = true;
        _dyingDown?.Kill(); // an earlier call would stop the spray too soon
        _dyingDown = Tweens.Value(system, fromValue, endValue, duration, rate => system.Emission.RateOverTime = rate)
            .WhenComplete(TweenCompleted);
    }

    /// <summary>Called when the spray has died down.</summary>
    public void TweenCompleted()
    {
        isOn = false;
        onComplete?.Invoke();
        if (revertOnComplete) Revert();
    }

    /// <summary>Stops the spray, and makes it ready to be played again at its full strength.</summary>
    public void Revert()
    {
        if (FindSystem() is not { } system) return;
        if (stopEntityOnRevert) particleEntity!.Stop();
        system.Emission.RateOverTime = defaultValue;
    }

    /// <summary>Finds the particles of the spray, and notes them for the save format.</summary>
    private ParticleSystem? FindSystem()
    {
        particle = particleEntity.OrNone()?.GetComponentBelow<ParticleSystem>();
        return particle;
    }
}
