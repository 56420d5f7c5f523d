namespace Framework.Core;

/// <summary>The name of a thing that several rooms share, such as the cabin of a lift.</summary>
[Saved]
public sealed class ShareableRoomTag : ShareableTag;
