using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The base of scene objects, components and assets. After its destruction, an object equals null, though its plain fields can
/// still be read. <c>?.</c>, <c>??</c> and <c>is null</c> don't notice the destruction: put <c>OrNone()</c> before them.
/// </summary>
public abstract class Object
{
    /// <summary>The value of <see cref="HideFlags"/> that keeps an object, and everything below it, out of saves.</summary>
    public const int NEVER_SAVE = 0x34;

    protected Object() => InstanceId = ObjectTable.Add(this);

    /// <summary>
    /// A number that no other object has or gets later, never 0. It is above 0 for assets that are stored under a path, and for objects
    /// inside them. For all others, it is below 0.
    /// </summary>
    public int InstanceId { get; }

    public virtual string Name { get; set; } = "";

    /// <summary>A set of flags, of which the engine itself uses only those in <see cref="NEVER_SAVE"/>.</summary>
    public int HideFlags { get; set; }

    public bool IsNeverSaved => (HideFlags & NEVER_SAVE) == NEVER_SAVE;

    internal bool IsDestroyed { get; private set; }

    /// <summary>Whether the destruction has begun. Until all its hooks have run, the object still counts as alive.</summary>
    internal bool IsDying { get; set; }

    /// <summary>
    /// Returns false for null and for destroyed objects. Unlike <c>== null</c>, this also works for references whose type is an interface
    /// or <c>object</c>.
    /// </summary>
    public static bool IsAlive([NotNullWhen(true)] object? value) => value is not (null or Object { IsDestroyed: true });

    /// <summary>Returns the live object with that <see cref="InstanceId"/>, or null.</summary>
    public static Object? Find(int instanceId) => ObjectTable.Find(instanceId);

    /// <summary>Destroys an object late in the frame, or after some seconds of game time. Until then, it can be used as before.</summary>
    public static void Destroy(Object? target, float delay = 0)
    {
        if (IsAlive(target)) Destruction.Schedule(target, delay);
    }

    /// <summary>Destroys an object, and calls the hooks of its destruction, before this method returns.</summary>
    public static void DestroyNow(Object? target)
    {
        if (IsAlive(target) && !target.IsDying) target.Dismantle();
    }

    /// <summary>Copies an asset, or an object with everything below it. The copies have the same values in all saved fields.</summary>
    /// <param name="source">What to copy; a component stands for its whole object.</param>
    /// <param name="keepWorld">Whether the copy lies where the source lies in the world, and not in its parent's space.</param>
    public static T Clone<T>(T source, Transform? parent = null, bool keepWorld = false) where T : Object =>
        (T)Cloner.Clone(source, parent, keepWorld, pose: null);

    /// <summary>
    /// Copies an object with everything below it, and puts the copy at a place in the world before its first hook is called.
    /// </summary>
    public static T Clone<T>(T source, Vector3 position, Quaternion rotation, Transform? parent = null) where T : Object =>
        (T)Cloner.Clone(source, parent, keepWorld: false, (position, rotation));

    /// <summary>Keeps an object, with its whole tree, alive when another scene is loaded.</summary>
    public static void SurviveSceneLoads(Object? target)
    {
        if (GameObject.Of(target) is { } owner) Scenes.Move(owner.Transform.Root.GameObject, Scenes.Persistent);
    }

    public static bool operator ==(Object? a, Object? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(Object? a, Object? b) => !(a == b);

    /// <summary>
    /// Compares only references, unlike <c>==</c>. So a dictionary still finds a destroyed object that is one of its keys.
    /// </summary>
    public override bool Equals(object? obj) => ReferenceEquals(this, obj);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => $"{Name} ({GetType().FullName})";

    /// <summary>Called once when the object is destroyed, while it still counts as alive.</summary>
    protected virtual void WhenDestroyed() { }

    internal void RaiseDestroyed() => Guarded.Call(static self => self.WhenDestroyed(), this);

    /// <summary>Carries out the destruction, with its hooks.</summary>
    internal virtual void Dismantle()
    {
        IsDying = true;
        RaiseDestroyed();
        MarkDestroyed();
    }

    /// <summary>Ends the destruction: from now on, the object equals null.</summary>
    internal void MarkDestroyed()
    {
        IsDying = IsDestroyed = true;
        ObjectTable.Remove(this);
    }
}
