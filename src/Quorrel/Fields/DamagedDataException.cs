namespace Quorrel;

/// <summary>The one read error: the bytes are cut off or damaged, as opposed to a file that could not be reached.</summary>
public sealed class DamagedDataException(string message, Exception? cause = null) : Exception(message, cause);
