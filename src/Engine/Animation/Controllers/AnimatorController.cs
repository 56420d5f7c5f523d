namespace Engine;

/// <summary>
/// All states that an <see cref="Animator"/> can play, such as a dog's walking and sitting, and the transitions that lead from one to
/// another. Several animators can share a controller.
/// </summary>
/// <example><code>
/// var controller = new AnimatorController();
/// AnimatorState idle = controller.AddState(idleClip);
/// AnimatorState jump = controller.AddState(jumpClip);
/// controller.AnyStateLeadsTo(jump).OnTrigger("Jump");
/// jump.LeadsTo(idle).Blending(0.1f);
/// </code></example>
public class AnimatorController : Object
{
    private readonly List<AnimatorState> _states = [];
    private readonly Dictionary<int, AnimatorParameterKind> _parameters = []; // by the hashes of their names

    /// <summary>All states. An animator begins with the first.</summary>
    public IReadOnlyList<AnimatorState> States => _states;

    public IEnumerable<AnimationClip> Clips => _states.Select(state => state.Clip).Distinct();

    /// <summary>The pictures that the clips show. They are loaded together with the room.</summary>
    internal IEnumerable<Sprite> Sprites => Clips.SelectMany(clip => clip.Tracks).SelectMany(track => track.Sprites);

    internal int ParameterCount => _parameters.Count;

    internal List<AnimatorTransition> FromAnyState { get; } = [];

    /// <summary>Adds a state that plays a clip.</summary>
    /// <param name="name">If null, the state has the name of its clip.</param>
    public AnimatorState AddState(AnimationClip clip, string? name = null)
    {
        name ??= clip.Name;
        if (FindState(name) is not null)
            throw new ArgumentException($"Animator controller '{Name}' already has a state '{name}'.");
        var state = new AnimatorState(this, name, clip);
        _states.Add(state);
        return state;
    }

    /// <summary>Adds a state that begins, whatever plays, when the trigger with the name of its clip is set.</summary>
    public AnimatorState AddTriggeredState(AnimationClip clip, float blendSeconds = 0f)
    {
        AnimatorState state = AddState(clip);
        AnyStateLeadsTo(state).OnTrigger(state.Name).Blending(blendSeconds);
        return state;
    }

    /// <summary>Adds a transition that can be taken from every state. It is tried before the transitions of the present state.</summary>
    public AnimatorTransition AnyStateLeadsTo(AnimatorState state)
    {
        var transition = new AnimatorTransition(this, state);
        FromAnyState.Add(transition);
        return transition;
    }

    public AnimatorState? FindState(string name)
    {
        foreach (AnimatorState state in _states)
        {
            if (state.Name == name) return state;
        }
        return null;
    }

    /// <summary>Adds a parameter, unless it exists. States and transitions call this for each parameter that they use.</summary>
    /// <returns>The hash of the parameter's name.</returns>
    internal int DeclareParameter(string name, AnimatorParameterKind kind)
    {
        int hash = Animator.HashOf(name);
        if (!_parameters.TryAdd(hash, kind) && !HasParameter(hash, kind))
            throw new ArgumentException($"Animator controller '{Name}': '{name}' is a {_parameters[hash]}, not a {kind}.");
        return hash;
    }

    internal bool HasParameter(int hash, AnimatorParameterKind kind) =>
        _parameters.TryGetValue(hash, out AnimatorParameterKind known) && known == kind;
}
