namespace Framework.Extensions;

/// <summary>Makes a fish or another animal swim without end: after each round trip it sets out on the next one.</summary>
[Saved]
public class SwimmingFish : Prop
{
    public SmoothTransformMovement smoothMovement = null!; // moves the fish on one round trip
    public bool swimOnStart = true;

    protected override void Start()
    {
        if (swimOnStart) StartSwimming();
        smoothMovement.OnMovementEnded += StartSwimming;
        WhenGone(() => smoothMovement.OnMovementEnded -= StartSwimming);
    }

    public void StartSwimming() => smoothMovement.StartMovement();

    /// <summary>Makes the fish stay where it is until it is started again.</summary>
    public void StopSwimming() => smoothMovement.StopMovement();
}
