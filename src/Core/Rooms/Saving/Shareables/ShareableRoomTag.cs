namespace Framework.Core;

/// <summary>Names a thing that rooms of different apps hand to each other.</summary>
[Saved]
public class ShareableRoomTag : ShareableTag;
