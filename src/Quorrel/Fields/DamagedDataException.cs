namespace Quorrel;

/// <summary>
/// Saved data was read, but it is cut off or damaged. If a file cannot be read at all, an <see cref="IOException"/> tells that instead.
/// </summary>
public sealed class DamagedDataException(string message, Exception? cause = null) : Exception(message, cause);
