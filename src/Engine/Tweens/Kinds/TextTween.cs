namespace Engine;

/// <summary>Types a text letter by letter; with letters to scramble with, these flicker where it is not yet written.</summary>
internal sealed class TextTween(Text target, string to, string scramble, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly Text _target = target;
    private string _kept = "";
    private int _typed = -1;

    private protected override float Distance => to.Length;

    private protected override void ReadStart() => _kept = IsRelative ? _target.Value : "";

    private protected override void Write(float fraction)
    {
        float progress = Maths.Clamp01(IsFromEnd ? 1f - Progress(fraction) : Progress(fraction));
        int typed = (int)MathF.Round(progress * to.Length);
        if (typed == _typed) return;

        _typed = typed;
        var rest = to.Skip(scramble.Length == 0 ? to.Length : typed).Select(_ => scramble[Chance.Range(0, scramble.Length)]);
        _target.Value = _kept + to[..typed] + string.Concat(rest);
    }
}
