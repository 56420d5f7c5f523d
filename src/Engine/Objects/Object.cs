using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The base of scene objects, components and assets. Once destroyed it is <i>none</i>: equal to null, though its
/// plain fields stay readable. <c>?.</c>, <c>??</c> and <c>is null</c> cannot see that; put <c>OrNone()</c> before them.
/// </summary>
public abstract class Object
{
    /// <summary>The <see cref="HideFlags"/> that leave an object, and everything below it, out of saves.</summary>
    public const int NEVER_SAVE = 0x34;

    protected Object() => InstanceId = ObjectTable.Add(this);

    /// <summary>Never 0 and never reused: above 0 for stored assets and what is inside them, else below.</summary>
    public int InstanceId { get; }

    public virtual string Name { get; set; } = "";

    public int HideFlags { get; set; }

    public bool IsNeverSaved => (HideFlags & NEVER_SAVE) == NEVER_SAVE;

    internal bool IsDestroyed { get; private set; }

    /// <summary>Its destruction has begun; it is alive until all hooks of that destruction have run.</summary>
    internal bool IsDying { get; set; }

    /// <summary>The one test for none, through a reference of any type.</summary>
    public static bool IsAlive([NotNullWhen(true)] object? value) => value is not (null or Object { IsDestroyed: true });

    /// <summary>The live object with that id, or none.</summary>
    public static Object? Find(int instanceId) => ObjectTable.Find(instanceId);

    /// <summary>Destroys it late in the frame, or after some seconds of game time; until then it stays usable.</summary>
    public static void Destroy(Object? target, float delay = 0)
    {
        if (IsAlive(target)) Destruction.Schedule(target, delay);
    }

    /// <summary>Destroys it, hooks included, before this call returns.</summary>
    public static void DestroyNow(Object? target)
    {
        if (IsAlive(target) && !target.IsDying) target.Dismantle();
    }

    /// <summary>Copies a data asset, or the whole tree of an object or component, with all saved fields.</summary>
    public static T Clone<T>(T source, Transform? parent = null, bool keepWorld = false) where T : Object =>
        (T)Cloner.Clone(source, parent, keepWorld, pose: null);

    /// <summary>Copies an object or component and puts it at a place in the world before its first hook runs.</summary>
    public static T Clone<T>(T source, Vector3 position, Quaternion rotation, Transform? parent = null) where T : Object =>
        (T)Cloner.Clone(source, parent, keepWorld: false, (position, rotation));

    /// <summary>Moves the root of an object or component into the scene that no load replaces.</summary>
    public static void SurviveSceneLoads(Object? target)
    {
        if (GameObject.Of(target) is { } owner) Scenes.Move(owner.Transform.Root.GameObject, Scenes.Persistent);
    }

    public static bool operator ==(Object? a, Object? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(Object? a, Object? b) => !(a == b);

    /// <summary>Identity, also after destruction, so that maps can still find a dead key.</summary>
    public override bool Equals(object? obj) => ReferenceEquals(this, obj);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => $"{Name} ({GetType().FullName})";

    /// <summary>Called once when it is destroyed, while it still counts as alive.</summary>
    protected virtual void WhenDestroyed() { }

    internal void RaiseDestroyed() => Guarded.Call(static self => self.WhenDestroyed(), this);

    internal virtual void Dismantle()
    {
        IsDying = true;
        RaiseDestroyed();
        MarkDestroyed();
    }

    internal void MarkDestroyed()
    {
        IsDying = IsDestroyed = true;
        ObjectTable.Remove(this);
    }
}
