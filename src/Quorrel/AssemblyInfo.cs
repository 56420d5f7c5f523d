[assembly: Quorrel.AssemblyContainSerializers]
[assembly: System.Runtime.CompilerServices.InternalsVisibleTo("Quorrel.Tests")]
