namespace Framework.Core;

/// <summary>A daily gift that is a toy. By itself, it only raises the events of <see cref="DailyGiftBase"/> when it is given.</summary>
[Saved]
public class DailyGiftDraggable : DailyGiftBase;
