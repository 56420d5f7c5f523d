// Without this mark, the registry of saved types would not find the serializers of the engine's types, which are in this assembly.
[assembly: Quorrel.AssemblyContainSerializers]

[assembly: System.Runtime.CompilerServices.InternalsVisibleTo("Quorrel.Tests")]
