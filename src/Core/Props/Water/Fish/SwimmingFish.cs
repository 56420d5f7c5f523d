namespace Framework.Extensions;

/// <summary>Sends a swimmer on one tour after the other.</summary>
[Saved]
public class SwimmingFish : Prop
{
    public SmoothTransformMovement smoothMovement = null!;
    public bool swimOnStart = true;

    protected override void Start()
    {
        if (swimOnStart) StartSwimming();
        smoothMovement.OnMovementEnded += StartSwimming;
        WhenGone(() => smoothMovement.OnMovementEnded -= StartSwimming);
    }

    public void StartSwimming() => smoothMovement.StartMovement();

    /// <summary>It stays where it is until it is started again.</summary>
    public void StopSwimming() => smoothMovement.StopMovement();
}
