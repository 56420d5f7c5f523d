using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core.Sockets;

/// <summary>Says that an item fits into the sockets with one tag, and how it sits there.</summary>
[Saved]
public class SocketHandlerTagData
{
    public SocketTag? tag;
    public SocketHandlerReceiveEffectModule[]? effects;
    public bool hoverOnly; // the item does its work over such sockets, and never goes into them
    public bool enabled = true; // if not, the item doesn't fit into such sockets for now

    public SocketHandlerTagData() { }

    public SocketHandlerTagData(SocketTag? tag) => this.tag = tag;

    /// <summary>The value of the first effect of a type, or null if there is none.</summary>
    public Vector2? this[Effect type]
    {
        get
        {
            foreach (SocketHandlerReceiveEffectModule? effect in effects ?? [])
            {
                if (effect?.type == type) return effect.value;
            }
            return null;
        }
    }

    /// <summary>
    /// The circle on the item that must touch a socket for the item to go in. Null if any part of the item may touch the socket. The centre
    /// is measured from the item's pivot.
    /// </summary>
    internal (Vector2 Centre, float Radius)? DetectionCircle =>
        this[Effect.DetectionRadius] is { X: var diameter } ? (this[Effect.DetectionOffset] ?? default, diameter / 2) : null;

    /// <summary>
    /// Whether the item only goes into full sockets (true) or only into those that have room (false). Most items go into both (null).
    /// </summary>
    internal bool? WantsFullSocket => this[Effect.IgnoreDetection]?.X switch
    {
        < 0.5f => false,
        > 0.5f => true,
        _ => null,
    };

    /// <summary>Makes the item go into a socket only if a circle on the item touches the socket.</summary>
    /// <param name="x">The circle's centre, measured from the item's pivot.</param>
    /// <param name="y">The circle's centre, measured from the item's pivot.</param>
    /// <returns>The same entry, for further effects.</returns>
    public SocketHandlerTagData WithDetectionCircle(float x, float y, float radius) =>
        With(Effect.DetectionRadius, radius * 2).With(Effect.DetectionOffset, x, y);

    /// <summary>Adds an effect, as in <c>entry.With(Rotation, 30).With(Scale, 0.8f, 0.8f)</c>.</summary>
    /// <returns>The same entry, for further effects.</returns>
    public SocketHandlerTagData With(Effect type, float x = 0, float y = 0)
    {
        effects = [.. effects ?? [], new SocketHandlerReceiveEffectModule(new Vector2(x, y), type)];
        return this;
    }

    /// <summary>Replaces a value by that of an effect, if the entry has such an effect.</summary>
    /// <returns>Whether it has one.</returns>
    public bool GetEffectValue(ref Vector2 value, Effect type, bool second = false) => Replace(ref value, this[type]);

    /// <inheritdoc cref="GetEffectValue(ref Vector2, Effect, bool)"/>
    public bool GetEffectValue(ref float value, Effect type, bool second = false) => Replace(ref value, this[type]?.X);

    /// <inheritdoc cref="GetEffectValue(ref Vector2, Effect, bool)"/>
    public bool GetEffectValue(ref Vector3 value, Effect type) => Replace(ref value, this[type]?.WithZ(value.Z));

    /// <summary>Sets a value to true, if the entry has an effect of a type.</summary>
    /// <returns>Whether it has one.</returns>
    public bool GetEffectValue(ref bool value, Effect type) => Replace(ref value, this[type].HasValue ? true : null);

    private static bool Replace<T>(ref T value, T? found) where T : struct
    {
        value = found ?? value;
        return found.HasValue;
    }
}
