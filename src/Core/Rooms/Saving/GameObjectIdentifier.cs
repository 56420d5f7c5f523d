namespace Framework.Core;

/// <summary>Does nothing, but gives an object a saved component to which an <see cref="RComponent"/> can refer.</summary>
[Saved]
public class GameObjectIdentifier : Behaviour;
