namespace Framework.Actions;

/// <summary>Lets two things that meet answer each other by a key, knowing nothing else: the sponge says "wash".</summary>
[Saved]
public class ActionReaction : ActionBase
{
    public Module[] senders = []; // what it does for each that has answered
    public Module[] receivers = []; // how it answers

    public virtual void SendReaction(GameObject? target, string key, bool strictKeyCheck, int nthParent) =>
        SendReaction(target.OrNone()?.Transform, key, strictKeyCheck, nthParent);

    /// <summary>Asks all reactions at and below the target, or below its parent so many levels up.</summary>
    public virtual void SendReaction(Transform? target, string key, bool strictKeyCheck, int nthParent)
    {
        if (!IsActiveAndEnabled || target.OrNone()?.GetAncestor(nthParent) is not { } addressee) return;
        List<ActionReaction> answered = addressee.GetComponentsBelow<ActionReaction>()
            .FindAll(reactor => reactor.ReceiveReaction(Transform, key, strictKeyCheck));

        foreach (Module? entry in senders ?? [])
        {
            if (entry?.Matches(key, isStrict: true) != true) continue;
            foreach (ActionReaction reactor in answered) entry.events?.Invoke(reactor.Transform);
        }
    }

    /// <param name="target">The sender.</param>
    /// <param name="strictKeyCheck">If off, the key may be any part of an entry's, in any case.</param>
    /// <returns>Whether an answer is on its way.</returns>
    public virtual bool ReceiveReaction(Transform? target, string key, bool strictKeyCheck)
    {
        if (!IsActiveAndEnabled || target == null) return false;
        bool answers = false;
        foreach (Module? entry in receivers ?? [])
        {
            if (entry?.Matches(key, strictKeyCheck) != true) continue;
            if (entry.conditions?.Check(GameObject, target.GameObject) == false) continue;
            StartRoutine(IE_Answer(entry));
            answers = true;
        }
        return answers;
    }

    /// <summary>Answers at once though it is switched off, as clothes in a drum are.</summary>
    internal void AnswerHidden(string key)
    {
        foreach (Module? entry in receivers ?? [])
        {
            if (entry?.Matches(key, isStrict: true) != true || entry.conditions?.Check(GameObject, GameObject) == false) continue;
            entry.events?.Invoke(target);
        }
    }

    private IEnumerator IE_Answer(Module entry)
    {
        yield return Wait.Seconds(entry.delay);
        entry.events?.Invoke(target);
    }

    /// <summary>A key and what comes of it. Only an answer has a delay and conditions.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public string? key;
        public float delay;
        public RawConditions.Block? conditions;
        public FrameworkEventTransform? events;

        public Module() { }

        /// <summary>Without the other's conditions and events.</summary>
        public Module(Module other)
        {
            enabled = other.enabled;
            key = other.key;
            delay = other.delay;
        }

        internal bool Matches(string? sent, bool isStrict) => enabled &&
            (isStrict ? (key ?? "") == (sent ?? "") : (key ?? "").Contains(sent ?? "", StringComparison.OrdinalIgnoreCase));
    }
}
