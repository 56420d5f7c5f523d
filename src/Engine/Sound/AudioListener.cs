namespace Engine;

/// <summary>The child's ears: sounds in the room are heard from where it stands.</summary>
public class AudioListener : Behaviour
{
    protected override void WhenEnabled() => Audio.Listeners.Add(this);

    protected override void WhenDisabled() => Audio.Listeners.Remove(this);
}
