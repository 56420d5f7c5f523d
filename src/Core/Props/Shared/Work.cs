namespace Framework.Core;

/// <summary>
/// A job that a machine does step by step, such as printing a ticket. The machine does one at a time, and its buttons are off meanwhile. If
/// the room is saved or the machine is switched off in the middle, <see cref="WhenInterrupted"/> says what becomes of the job.
/// </summary>
public sealed class Work
{
    private const int MAX_HURRIED_STEPS = 10_000; // a job with more steps is taken for an endless one

    private readonly Prop _machine;
    private readonly Func<IEnumerator> _createSteps;
    private readonly Action? _cleanUp;
    private readonly Clickable?[] _buttons;
    private IEnumerator? _steps; // of the job that is under way
    private Routine? _routine;

    /// <summary>Prepares a job, which <see cref="Begin"/> starts.</summary>
    /// <param name="steps">
    /// Creates the routine that does the job. <see cref="Finish"/> runs it without its waits. So after waiting for a movement, the routine
    /// must put what has moved to where the movement ends.
    /// </param>
    /// <param name="cleanUp">Is called whenever the job ends, whether it is done or not.</param>
    /// <param name="buttons">The buttons that are off during the job.</param>
    public Work(Prop machine, Func<IEnumerator> steps, Action? cleanUp = null, params Clickable?[] buttons)
    {
        _machine = machine;
        _createSteps = steps;
        _cleanUp = cleanUp;
        _buttons = buttons;
        machine.Returned += ContinueIfStopped;
        machine.BeforeSave(ComeToRest);
    }

    public enum Interruption
    {
        /// <summary>The job is finished at once. A machine that has taken something in needs this, or the thing would be lost.</summary>
        Finishes,

        /// <summary>The job is left undone. This suits a game or a show.</summary>
        BreaksOff,

        /// <summary>
        /// The job goes on while the room is saved. If the machine was switched off, the job starts again from its first step. After a
        /// load, the machine has to start it in its <c>Start</c>, because a job isn't saved.
        /// </summary>
        BeginsAnew,
    }

    /// <summary>What becomes of the job if the room is saved or the machine is switched off before the job is done.</summary>
    public Interruption WhenInterrupted { get; init; }

    public bool IsOn => _steps is not null;

    /// <summary>Starts the job. Does nothing if it is under way.</summary>
    public void Begin()
    {
        if (IsOn) return;
        SetButtons(areOn: false);
        _steps = _createSteps();
        _routine = _machine.StartRoutine(IE_Run(_steps));
    }

    /// <summary>Does the rest of the job at once, without its waits.</summary>
    public void Finish()
    {
        if (_steps is not { } steps) return;
        _machine.StopRoutine(_routine); // leaves the steps where they are, and doesn't run the "finally" in IE_Run
        int stepsLeft = MAX_HURRIED_STEPS;
        try
        {
            Hurry(steps, ref stepsLeft);
        }
        finally
        {
            End(steps);
        }
    }

    /// <summary>Ends the job without doing the rest of it.</summary>
    public void BreakOff()
    {
        if (_steps is not { } steps) return;
        _machine.StopRoutine(_routine);
        End(steps);
    }

    /// <summary>Runs a routine to its end, including the routines that it waits for.</summary>
    /// <param name="steps">The routine. It may be waiting for another one already, which is then its current step.</param>
    private void Hurry(IEnumerator steps, ref int stepsLeft)
    {
        do
        {
            if (steps.Current is IEnumerator innerSteps) Hurry(innerSteps, ref stepsLeft);
            stepsLeft--;
            if (stepsLeft < 0)
                throw new InvalidOperationException($"{_machine.Transform.Path}: its work has no end. Let it break off.");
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
            End(steps); // also after a step that failed, or the buttons would stay off
        }
    }

    private void End(IEnumerator steps)
    {
        if (_steps != steps) return; // one of the steps has broken off the job, and perhaps begun another
        _steps = null;
        SetButtons(areOn: true);
        _cleanUp?.Invoke();
    }

    private void SetButtons(bool areOn)
    {
        foreach (Clickable? button in _buttons) button.OrNone()?.IsEnabled = areOn;
    }

    /// <summary>Ends the job before a save, unless it <see cref="Interruption.BeginsAnew"/>.</summary>
    private void ComeToRest()
    {
        if (WhenInterrupted == Interruption.Finishes) Finish();
        else if (WhenInterrupted == Interruption.BreaksOff) BreakOff();
    }

    /// <summary>Goes on after the machine was switched off, which has stopped the routine in the middle.</summary>
    private void ContinueIfStopped()
    {
        bool isStopped = IsOn && _routine is not { IsRunning: true };
        if (!isStopped) return;
        if (WhenInterrupted != Interruption.BeginsAnew)
        {
            ComeToRest();
            return;
        }
        BreakOff();
        Begin();
    }
}
