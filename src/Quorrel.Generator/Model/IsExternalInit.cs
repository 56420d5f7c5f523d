namespace System.Runtime.CompilerServices;

/// <summary>The compiler needs this type for records. The old framework for which generators are built doesn't have it.</summary>
internal static class IsExternalInit;
