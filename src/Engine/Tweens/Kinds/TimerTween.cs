namespace Engine;

/// <summary>Only lets time pass.</summary>
internal sealed class TimerTween(object? target, float seconds, float delay) : Tween(target, seconds, delay)
{
    private protected override void ReadStart() { }

    private protected override void Write(float fraction) { }
}
