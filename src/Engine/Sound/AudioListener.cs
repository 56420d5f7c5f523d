namespace Engine;

/// <summary>The point from which sounds in the room are heard, such as the camera. The listener that was switched on last counts.</summary>
public class AudioListener : Behaviour
{
    protected override void WhenEnabled() => Audio.Listeners.Add(this);

    protected override void WhenDisabled() => Audio.Listeners.Remove(this);
}
