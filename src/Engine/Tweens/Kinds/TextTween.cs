using System.Text;

namespace Engine;

/// <summary>Types a text letter by letter.</summary>
/// <param name="scramble">Letters that flicker at random where the text is not yet typed. If empty, nothing is shown there.</param>
internal sealed class TextTween(Text target, string to, string scramble, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly Text _target = target;
    private string _textBefore = ""; // stays in front of the typed text
    private int _typedLetters = -1; // none yet, not even the empty text

    private protected override float Distance => to.Length;

    private protected override void ReadStart() => _textBefore = IsRelative ? _target.Value : "";

    private protected override void Write(float fraction)
    {
        float progress = Maths.Clamp01(IsFromEnd ? 1f - Progress(fraction) : Progress(fraction));
        int typedLetters = (int)MathF.Round(progress * to.Length);
        if (typedLetters == _typedLetters) return;

        _typedLetters = typedLetters;
        var text = new StringBuilder(_textBefore).Append(to, 0, typedLetters);
        if (scramble.Length > 0)
        {
            for (int i = typedLetters; i < to.Length; i++) text.Append(scramble[Chance.Range(0, scramble.Length)]);
        }
        _target.Value = text.ToString();
    }
}
