namespace Framework.Extensions;

/// <summary>
/// Marks an object over which things with a <see cref="DraggableInteractionsCustomizer"/> don't react, if that has <c>searchForDisabler</c>
/// set. The mark only counts while this component is enabled.
/// </summary>
[Saved]
public class DraggableInteractionsCustomizerDisabler : Behaviour;
