using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core.Sockets;

/// <summary>One kind of socket that an item goes into, and how it sits there.</summary>
[Saved]
public class SocketHandlerTagData
{
    public SocketTag? tag;
    public SocketHandlerReceiveEffectModule[]? effects;
    public bool hoverOnly; // such sockets notice the item but never take it
    public bool enabled = true;

    public SocketHandlerTagData() { }

    public SocketHandlerTagData(SocketTag? tag) => this.tag = tag;

    /// <summary>The value of the first effect of that type, if it has one.</summary>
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

    /// <summary>Adds an effect, for authoring: <c>entry.With(Rotation, 30).With(Scale, 0.8f, 0.8f)</c>.</summary>
    public SocketHandlerTagData With(Effect type, float x = 0, float y = 0)
    {
        effects = [.. effects ?? [], new SocketHandlerReceiveEffectModule(new Vector2(x, y), type)];
        return this;
    }

    // Each form says whether there is such an effect, and leaves the value alone if not.
    public bool GetEffectValue(ref Vector2 value, Effect type, bool second = false) => Take(ref value, this[type]);

    public bool GetEffectValue(ref float value, Effect type, bool second = false) => Take(ref value, this[type]?.X);

    public bool GetEffectValue(ref Vector3 value, Effect type) => Take(ref value, this[type]?.WithZ(value.Z));

    public bool GetEffectValue(ref bool value, Effect type) => Take(ref value, this[type].HasValue ? true : null);

    private static bool Take<T>(ref T value, T? found) where T : struct
    {
        value = found ?? value;
        return found.HasValue;
    }
}
