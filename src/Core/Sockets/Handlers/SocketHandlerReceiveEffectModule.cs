namespace Framework.Core.Sockets;

/// <summary>One thing that is different about an item in sockets of one kind. Effects of one number use the value's x.</summary>
[Saved]
public class SocketHandlerReceiveEffectModule
{
    public Vector2 value;
    public Type type;
    public Transform? transform; // only the save format asks for it

    public SocketHandlerReceiveEffectModule() { }

    public SocketHandlerReceiveEffectModule(Type type) => this.type = type;

    public SocketHandlerReceiveEffectModule(Vector2 value, Type type)
    {
        this.value = value;
        this.type = type;
    }

    public enum Type
    {
        Offset = 0,
        Rotation = 1,
        Scale = 2,
        ReceiveDuration = 3,

        /// <summary>Where the preview shows it, from the snap point.</summary>
        SnapOverride = 4,

        /// <summary>The preview jumps instead of gliding.</summary>
        InstantSnap = 5,

        /// <summary>The diameter of a circle on the item that must touch the socket.</summary>
        DetectionRadius = 6,

        /// <summary>That circle's centre, from the item's pivot.</summary>
        DetectionOffset = 7,
        ColliderSize = 8,
        ColliderOffset = 9,
        SupportOffset = 10,

        /// <summary>Below 0.5 it only goes to a socket with room, above 0.5 only to a full one.</summary>
        IgnoreDetection = 11,
    }
}
