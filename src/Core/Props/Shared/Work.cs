namespace Framework.Core;

/// <summary>
/// What a machine does for a while, once at a time: it takes in, runs, and gives out. Its buttons sleep meanwhile.
/// </summary>
public sealed class Work
{
    private const int MOST_STEPS = 10_000;

    private readonly Prop _machine;
    private readonly Func<IEnumerator> _steps;
    private readonly Action? _rest;
    private readonly Clickable?[] _buttons;
    private IEnumerator? _now;
    private Routine? _routine;

    /// <param name="steps">From what it takes in to what it gives out. What moves during a wait is in place after it.</param>
    /// <param name="rest">Puts back what only runs meanwhile, however that ends.</param>
    public Work(Prop machine, Func<IEnumerator> steps, Action? rest = null, params Clickable?[] buttons)
    {
        _machine = machine;
        _steps = steps;
        _rest = rest;
        _buttons = buttons;
        machine.Returned += GoOnIfCutOff;
        machine.BeforeSave(ComeToRest);
    }

    public enum Interruption
    {
        /// <summary>It gives out at once, so that nothing which it took in is lost.</summary>
        Finishes,

        /// <summary>It only goes to rest: a game, a show.</summary>
        BreaksOff,

        /// <summary>It begins anew; after a load, the machine's <c>Start</c> has to see to that, from what it has saved.</summary>
        BeginsAnew,
    }

    /// <summary>What becomes of it when the room is saved, or the machine is shut away: its steps don't outlast that.</summary>
    public Interruption WhenInterrupted { get; init; }

    public bool IsOn => _now is not null;

    /// <summary>Nothing happens if it is on.</summary>
    public void Begin()
    {
        if (IsOn) return;
        SetAwake(false);
        _now = _steps();
        _routine = _machine.StartRoutine(IE_Run(_now));
    }

    /// <summary>Takes the steps that are left at once, without their waits.</summary>
    public void Finish()
    {
        if (_now is not { } steps) return;
        _machine.StopRoutine(_routine);
        int left = MOST_STEPS;
        try
        {
            Hurry(steps, ref left);
        }
        finally
        {
            Rest(steps);
        }
    }

    /// <summary>Leaves out the steps that are left.</summary>
    public void BreakOff()
    {
        if (_now is not { } steps) return;
        _machine.StopRoutine(_routine);
        Rest(steps);
    }

    private void Hurry(IEnumerator steps, ref int left)
    {
        do
        {
            if (steps.Current is IEnumerator inLine) Hurry(inLine, ref left);
            if (--left < 0) throw new InvalidOperationException($"{_machine.Transform.Path}: its work has no end. Let it break off.");
        }
        while (steps.MoveNext());
    }

    private IEnumerator IE_Run(IEnumerator steps)
    {
        try
        {
            while (steps.MoveNext()) yield return steps.Current;
        }
        finally
        {
            Rest(steps); // also after a step that failed
        }
    }

    private void Rest(IEnumerator ended)
    {
        if (_now != ended) return; // a step of its own broke it off already
        _now = null;
        SetAwake(true);
        _rest?.Invoke();
    }

    private void SetAwake(bool areAwake)
    {
        foreach (Clickable? button in _buttons) button.OrNone()?.IsEnabled = areAwake;
    }

    private void ComeToRest()
    {
        if (WhenInterrupted == Interruption.Finishes) Finish();
        else if (WhenInterrupted == Interruption.BreaksOff) BreakOff();
    }

    private void GoOnIfCutOff()
    {
        if (!IsOn || _routine is { IsRunning: true }) return;
        ComeToRest();
        if (!IsOn) return;
        BreakOff();
        Begin();
    }
}
