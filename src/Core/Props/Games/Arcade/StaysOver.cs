namespace Framework.Custom;

/// <summary>Follows another object to the left and right, but not up and down, as the trolley of a crane follows its claw.</summary>
public sealed class StaysOver : Behaviour
{
    public Transform followed = null!;

    protected override void LateUpdate(float seconds)
    {
        if (followed != null && Transform.X != followed.X) Transform.X = followed.X;
    }
}
