using System.Globalization;

namespace Desktop;

/// <summary>Where a window lies on the screen. One game sends it to the next as text, so that their windows lie alike.</summary>
/// <param name="Corner">The upper left corner, in pixels, without the window's frame.</param>
/// <param name="Size">In pixels, without the window's frame.</param>
/// <param name="FillsScreen">Whether the window fills the whole screen. The corner then tells which of several screens that is.</param>
public readonly record struct WindowBounds(IntVector2 Corner, IntVector2 Size, bool FillsScreen)
{
    /// <summary>
    /// Reads what <see cref="ToString"/> has written; returns null for any other text. A size that is too small or too large for a window
    /// is corrected.
    /// </summary>
    public static WindowBounds? Parse(string? text)
    {
        int?[] numbers = [.. (text ?? "").Split(' ').Select(ParseNumber)];
        return numbers is [{ } x, { } y, { } width, { } height, (0 or 1) and var fillsScreen]
            ? new WindowBounds(new(x, y), GameWindow.ClampSize(new(width, height)), fillsScreen == 1)
            : null;
    }

    public override string ToString() =>
        FormattableString.Invariant($"{Corner.X} {Corner.Y} {Size.X} {Size.Y} {(FillsScreen ? 1 : 0)}");

    private static int? ParseNumber(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : null;
}
