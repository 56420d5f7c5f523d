namespace Framework.Core;

/// <summary>Names a thing that several rooms share, such as the cabin of a lift.</summary>
[Saved]
public sealed class ShareableRoomTag : ShareableTag;
