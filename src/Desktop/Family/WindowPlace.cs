using System.Globalization;

namespace Desktop;

/// <summary>Where a window lies on the screen, in pixels, without its frame.</summary>
public readonly record struct WindowPlace(IntVector2 Corner, IntVector2 Size, bool FillsScreen)
{
    /// <summary>Reads what <see cref="ToString"/> wrote; null for anything else.</summary>
    public static WindowPlace? Parse(string? text)
    {
        int[] numbers = [.. (text ?? "").Split(' ').Select(part =>
            int.TryParse(part, CultureInfo.InvariantCulture, out int number) ? number : 0)];
        return numbers is [var x, var y, var width, var height, 0 or 1]
            ? new WindowPlace(new(x, y), GameWindow.Allowed(new(width, height)), numbers[4] == 1)
            : null;
    }

    public override string ToString() =>
        FormattableString.Invariant($"{Corner.X} {Corner.Y} {Size.X} {Size.Y} {(FillsScreen ? 1 : 0)}");
}
