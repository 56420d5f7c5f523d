namespace Framework.Extensions;

/// <summary>
/// Marks an object over which a <see cref="DraggableInteractionsCustomizer"/> does nothing, if that searches for such marks. A mark only
/// counts while it is switched on.
/// </summary>
[Saved]
public class DraggableInteractionsCustomizerDisabler : Behaviour;
