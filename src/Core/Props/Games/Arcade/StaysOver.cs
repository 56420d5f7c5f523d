namespace Framework.Custom;

/// <summary>It moves sideways with another thing, but never up or down: a trolley over its claw.</summary>
public sealed class StaysOver : Behaviour
{
    public Transform other = null!;

    protected override void LateUpdate(float seconds)
    {
        if (other != null && Transform.X != other.X) Transform.X = other.X;
    }
}
