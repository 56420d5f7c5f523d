namespace Framework.Ads;

/// <summary>Tells when its object is gone.</summary>
public class DestroyNotifyComponent : Behaviour
{
    public event Action? Destroyed;

    protected override void WhenDestroyed() => Destroyed?.Invoke();
}
