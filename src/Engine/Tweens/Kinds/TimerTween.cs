namespace Engine;

/// <summary>A tween that changes nothing. It is used to wait, and to be told when the time is over.</summary>
internal sealed class TimerTween(object? target, float seconds, float delay) : Tween(target, seconds, delay)
{
    private protected override void ReadStart() { }

    private protected override void Write(float fraction) { }
}
