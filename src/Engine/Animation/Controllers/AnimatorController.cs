namespace Engine;

/// <summary>The states that an <see cref="Animator"/> can be in, and what leads from one to another.</summary>
/// <example><code>
/// var controller = new AnimatorController();
/// AnimatorState idle = controller.AddState(idleClip), jump = controller.AddState(jumpClip);
/// controller.AnyStateLeadsTo(jump).OnTrigger("Jump");
/// jump.LeadsTo(idle).Blending(0.1f);
/// </code></example>
public class AnimatorController : Object
{
    private readonly List<AnimatorState> _states = [];
    private readonly Dictionary<int, AnimatorParameterKind> _parameters = [];

    /// <summary>All states; the first is the one that an animator begins in.</summary>
    public IReadOnlyList<AnimatorState> States => _states;

    public IEnumerable<AnimationClip> Clips => _states.Select(state => state.Clip).Distinct();

    internal IEnumerable<Sprite> Sprites => Clips.SelectMany(clip => clip.Tracks).SelectMany(track => track.Sprites);

    internal int ParameterCount => _parameters.Count;

    internal List<AnimatorTransition> FromAnyState { get; } = [];

    /// <summary>Adds a state that plays a clip and, unless named otherwise, has its name.</summary>
    public AnimatorState AddState(AnimationClip clip, string? name = null)
    {
        name ??= clip.Name;
        if (FindState(name) is not null)
            throw new ArgumentException($"Animator controller '{Name}' already has a state '{name}'.");
        var state = new AnimatorState(this, name, clip);
        _states.Add(state);
        return state;
    }

    /// <summary>Adds a state that a trigger of the clip's name leads to from anywhere.</summary>
    public AnimatorState AddTriggeredState(AnimationClip clip, float blendSeconds = 0f)
    {
        AnimatorState state = AddState(clip);
        AnyStateLeadsTo(state).OnTrigger(state.Name).Blending(blendSeconds);
        return state;
    }

    /// <summary>Adds a way that is open from every state, and is tried before a state's own.</summary>
    public AnimatorTransition AnyStateLeadsTo(AnimatorState state)
    {
        var transition = new AnimatorTransition(this, state);
        FromAnyState.Add(transition);
        return transition;
    }

    public AnimatorState? FindState(string name)
    {
        foreach (AnimatorState state in _states)
            if (state.Name == name) return state;
        return null;
    }

    /// <summary>A parameter exists because something uses it.</summary>
    internal int Declare(string name, AnimatorParameterKind kind)
    {
        int hash = Animator.HashOf(name);
        if (!_parameters.TryAdd(hash, kind) && !Has(hash, kind))
            throw new ArgumentException($"Animator controller '{Name}': '{name}' is a {_parameters[hash]}, not a {kind}.");
        return hash;
    }

    internal bool Has(int hash, AnimatorParameterKind kind) => _parameters.TryGetValue(hash, out var known) && known == kind;
}
