namespace Content;

/// <summary>
/// The kinds of socket. The standard ones are read from the registry (<c>SocketTagValues.SHELF</c>); one more is a field
/// made with <see cref="SocketTagValues.DefineTag"/>.
/// </summary>
public static class SocketTags
{
    public static readonly IReadOnlyList<Asset> Standard = SocketTagValues.DefineAssets();
}
