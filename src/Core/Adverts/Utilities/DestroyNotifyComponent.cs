namespace Framework.Ads;

/// <summary>Raises an event when the object that it is on is destroyed.</summary>
public class DestroyNotifyComponent : Behaviour
{
    public event Action? Destroyed;

    protected override void WhenDestroyed() => Destroyed?.Invoke();
}
