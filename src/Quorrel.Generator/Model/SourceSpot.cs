namespace Quorrel.Generator;

/// <summary>A spot in a file that an error can point at. Unlike a location, it keeps no syntax tree alive.</summary>
internal sealed record SourceSpot(string Path, TextSpan Span, LinePositionSpan Lines)
{
    /// <summary>Where the symbol is declared; none for one of another assembly.</summary>
    public static SourceSpot? Of(ISymbol symbol) =>
        symbol.Locations.FirstOrDefault(location => location.IsInSource) is { } source
            ? new SourceSpot(source.SourceTree!.FilePath, source.SourceSpan, source.GetLineSpan().Span)
            : null;

    public Location ToLocation() => Location.Create(Path, Span, Lines);
}
