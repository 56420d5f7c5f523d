namespace Framework.Core;

/// <summary>Names a thing that rooms of different apps hand to each other.</summary>
[Saved]
public sealed class ShareableRoomTag : ShareableTag;
