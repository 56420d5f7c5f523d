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
    internal (Vector2 Centre, float Radius)? DetectionCircle
    {
        get
        {
            if (this[Effect.DetectionRadius] is not { X: var diameter }) return null; // in spite of its name, the effect holds the diameter
            return (Centre: this[Effect.DetectionOffset] ?? default, Radius: diameter / 2);
        }
    }

    /// <summary>
    /// Whether the item only goes into full sockets (true) or only into those that have room (false). Most items go into both (null).
    /// </summary>
    internal bool? WantsFullSocket => this[Effect.IgnoreDetection]?.X switch // in spite of its name, the effect says this: 1 for true
    {
        > 0.5f => true,
        < 0.5f => false,
        _ => null,
    };

    /// <summary>Makes the item go into a socket only if a circle on the item touches the socket.</summary>
    /// <param name="x">The circle's centre, measured from the item's pivot.</param>
    /// <param name="y">The circle's centre, measured from the item's pivot.</param>
    /// <returns>The same entry, for further effects.</returns>
    public SocketHandlerTagData WithDetectionCircle(float x, float y, float radius) =>
        With(Effect.DetectionRadius, radius * 2).With(Effect.DetectionOffset, x, y);

    /// <summary>Adds an effect, as in <c>entry.With(Rotation, 30).With(Scale, 0.8f, 0.8f)</c>.</summary>
    /// <param name="x">What x and y mean depends on the <see cref="Effect"/>.</param>
    /// <returns>The same entry, for further effects.</returns>
    public SocketHandlerTagData With(Effect type, float x = 0, float y = 0)
    {
        effects = [.. effects ?? [], new SocketHandlerReceiveEffectModule(new Vector2(x, y), type)];
        return this;
    }

    /// <summary>Replaces a value by that of an effect. If the entry has no such effect, the value stays as it is.</summary>
    /// <param name="second">Changes nothing.</param>
    /// <returns>Whether the entry has such an effect.</returns>
    public bool GetEffectValue(ref Vector2 value, Effect type, bool second = false) => TryReplace(ref value, this[type]);

    /// <inheritdoc cref="GetEffectValue(ref Vector2, Effect, bool)"/>
    public bool GetEffectValue(ref float value, Effect type, bool second = false) => TryReplace(ref value, this[type]?.X);

    /// <inheritdoc cref="GetEffectValue(ref Vector2, Effect, bool)"/>
    public bool GetEffectValue(ref Vector3 value, Effect type) => TryReplace(ref value, this[type]?.WithZ(value.Z));

    /// <summary>Sets a value to true if the entry has an effect of a type, whatever the value of that effect is.</summary>
    /// <returns>Whether the entry has such an effect.</returns>
    public bool GetEffectValue(ref bool value, Effect type)
    {
        bool hasEffect = this[type].HasValue;
        if (hasEffect) value = true;
        return hasEffect;
    }

    private static bool TryReplace<T>(ref T value, T? found) where T : struct
    {
        value = found ?? value;
        return found.HasValue;
    }
}
