namespace Framework.Extensions;

/// <summary>While it is switched on, things held over its object don't react, if they look out for such marks.</summary>
[Saved]
public class DraggableInteractionsCustomizerDisabler : Behaviour;
