namespace Framework.Extensions;

/// <summary>A shelf whose things slide past.</summary>
public sealed class Scrollable : Behaviour;
