namespace Framework.Core;

/// <summary>A gift that is a thing to carry. What it does when it is given is up to its wiring.</summary>
[Saved]
public class DailyGiftDraggable : DailyGiftBase;
