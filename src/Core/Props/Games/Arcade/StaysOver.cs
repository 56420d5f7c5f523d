namespace Framework.Custom;

/// <summary>Follows another object to the left and right, but not up and down, as the trolley of a crane follows its claw.</summary>
public sealed class StaysOver : Behaviour
{
    public Transform other = null!;

    protected override void LateUpdate(float seconds)
    {
        if (other != null && Transform.X != other.X) Transform.X = other.X;
    }
}
