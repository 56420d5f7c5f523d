namespace Quorrel.Generator;

/// <summary>
/// A spot in a file, for an error message. It is used in place of the compiler's <see cref="Location"/>, which keeps the whole syntax tree
/// in memory and never equals the location in a later build.
/// </summary>
internal sealed record SourceSpot(string Path, TextSpan Span, LinePositionSpan Lines)
{
    /// <summary>Returns where a symbol is declared; null if that is in another project.</summary>
    public static SourceSpot? Of(ISymbol symbol)
    {
        Location? location = symbol.Locations.FirstOrDefault(location => location.IsInSource);
        return location is null ? null : new SourceSpot(location.SourceTree!.FilePath, location.SourceSpan, location.GetLineSpan().Span);
    }

    public Location ToLocation() => Location.Create(Path, Span, Lines);
}
