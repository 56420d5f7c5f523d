namespace Framework.Core;

/// <summary>Does nothing, but gives an object a saved component that an <see cref="RComponent"/> can remember.</summary>
[Saved]
public class GameObjectIdentifier : Behaviour;
