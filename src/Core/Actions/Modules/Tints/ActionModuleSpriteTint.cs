namespace Framework.Actions;

/// <summary>
/// Fades sprites to one colour when executed, and to another when reverted, such as a hot plate that glows. A loop repeats this for ever.
/// <para>
/// Each execute or revert is a run, which consists of a fade for each sprite. Sprites that the room lights fade through their light
/// receiver, and all others by a tween. The event for the end is raised once for each lit sprite, and once for all unlit ones together. So
/// a run with nothing to fade never raises it.
/// </para>
/// </summary>
[Saved]
public class ActionModuleSpriteTint : ActionModuleSpriteRenderer
{
    public Mode mode;
    public LoopOptions loopOptions;
    public Color executeValue = Color.Green;
    public Color revertValue = Color.White;
    public ActionBasicProperty? actionBasicProperty; // the timing of the last run, which a loop repeats
    public Color[]? initialColors; // of each sprite at the start of the last execute, without the light of the room

    private Run? _run; // the last run

    /// <summary>The last run if all its fades are over, and otherwise null.</summary>
    private Run? FinishedRun => _run is { IsOver: true } ? _run : null;

    public ActionModuleSpriteTint() { }

    public ActionModuleSpriteTint(Color executeColor, Color revertColor, bool recursive)
    {
        executeValue = executeColor;
        revertValue = revertColor;
        this.recursive = recursive;
    }

    /// <summary>Which channels of a sprite's colour change.</summary>
    public enum Mode { ColorAndAlpha = 0, ColorOnly = 1, AlphaOnly = 2 }

    public enum LoopOptions
    {
        None = 0,

        /// <summary>Each execute is followed by another, which starts at the sprites' first colours again.</summary>
        Loop = 1,

        /// <summary>The sprites fade to and fro between the two colours.</summary>
        Yoyo = 2,
    }

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        if (target == null)
        {
            base.Execute(target, property); // logs a warning
            return;
        }
        InitIfNeeded(target);
        initialColors = Array.ConvertAll(renderers, renderer => renderer == null ? Color.White : renderer.GetUnlitColor());
        StartRun(target, property, isExecute: true);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (OrLastTarget(target) is not { } tinted)
        {
            base.Revert(target, property); // logs a warning
            return;
        }
        InitIfNeeded(tinted);
        StartRun(target, property, isExecute: false);
    }

    // Each fade calls one of these two methods when it ends. The base class takes the first of these ends for that of the whole run.

    public override void ExecuteEnd()
    {
        Run? finished = FinishedRun;
        base.ExecuteEnd();
        if (finished is { IsStopped: false }) ContinueLoop(afterExecute: true);
    }

    public override void RevertEnd()
    {
        Run? finished = FinishedRun;
        base.RevertEnd();
        if (finished is { IsStopped: false }) ContinueLoop(afterExecute: false);
    }

    public override void AfterLoad(Room room)
    {
        // The sprites were saved half faded, and an execute takes the colours that it finds for their first ones. Without this, they would
        // be paler at each visit.
        if (HasExecuteToReplay && loopOptions == LoopOptions.Loop && Init(lastTarget)) ResetRenderersColors();
        base.AfterLoad(room);
    }

    /// <summary>Fades the sprites to a colour, and stops what was fading them before.</summary>
    /// <param name="callback">Called at the end of each lit sprite's fade, but not for unlit sprites.</param>
    public void Tint(Color color, float duration, float delay, Action? callback) =>
        StartFades(ReplaceRun(), color, duration, delay, callback);

    /// <param name="finish">Whether the sprites jump to the colour to which they were fading.</param>
    public void Halt(bool finish)
    {
        _run?.Stop(finish);
        FinishHalt();
    }

    /// <summary>Gives the sprites the colours back that they had before the last execute.</summary>
    public void ResetRenderersColors()
    {
        for (int i = 0; i < renderers.Length && i < initialColors?.Length; i++)
        {
            if (IsRendererStillChild(renderers[i])) renderers[i].SetUnlitColor(initialColors[i]);
        }
    }

    /// <summary>
    /// Starts the fades of a new run, and then raises the event for its start. If a light receiver is hidden, its fades end as soon as they
    /// begin, so the events for their ends come before that for the start.
    /// </summary>
    /// <param name="target">Is passed on to the event. The sprites were found before.</param>
    private void StartRun(Transform? target, ActionBasicProperty? property, bool isExecute)
    {
        actionBasicProperty = property;
        var timing = RunTiming.Of(property, isExecute);
        Run run = ReplaceRun();
        Action end = isExecute ? ExecuteEnd : RevertEnd;
        StartFades(run, isExecute ? executeValue : revertValue, timing.Duration, timing.Delay, end);
        run.FirstUnlitFade?.WhenComplete(end); // one end for all unlit fades, which last equally long
        if (run.IsStopped) return; // by a listener of an end

        if (isExecute) base.Execute(target, property);
        else base.Revert(target, property);
        if (run.IsStopped) return; // by a listener of the start

        run.HasStarted = true;
        if (run.IsOver) EndWithoutFades(run, isExecute, timing);
    }

    /// <summary>
    /// Ends a run whose fades are over already, or that had nothing to fade. This raises no event: fades have raised theirs by themselves.
    /// </summary>
    private void EndWithoutFades(Run run, bool isExecute, RunTiming timing)
    {
        if (loopOptions == LoopOptions.None)
        {
            BecomeIdle();
            return;
        }

        // A loop takes its time even so, or it would go on without a pause.
        Tweens.Timer(this, timing.Duration, timing.Delay).WhenComplete(() =>
        {
            if (!run.IsStopped) ContinueLoop(isExecute);
        });
    }

    private void ContinueLoop(bool afterExecute)
    {
        if (target == null || loopOptions == LoopOptions.None) return;
        if (afterExecute && loopOptions == LoopOptions.Yoyo)
        {
            Revert(target, actionBasicProperty);
            return;
        }
        if (afterExecute) ResetRenderersColors();
        Execute(target, actionBasicProperty);
    }

    /// <summary>Stops the last run, and gets ready for the next.</summary>
    private Run ReplaceRun()
    {
        _run?.Stop(finish: false);
        _run = new Run();
        return _run;
    }

    private void StartFades(Run run, Color color, float duration, float delay, Action? litFadeEnded)
    {
        for (int i = 0; i < renderers.Length; i++)
        {
            if (run.IsStopped) return; // by a listener, because a fade has ended at once
            SpriteRenderer renderer = renderers[i];
            if (!IsRendererStillChild(renderer)) continue;
            FlatLightReceiver? receiver = FindReceiver(i);
            bool isLeftOut = receiver is null && IsBelowReceiver(i);
            if (isLeftOut) continue; // a sprite that its receiver doesn't light isn't tinted either

            Color goal = Mix(renderer.GetUnlitColor(), color);
            if (receiver is null) run.Add(renderer.TweenColor(goal, duration, delay).Unscaled());
            else run.Add(new LitFade(receiver, renderer, goal, litFadeEnded)).Start(duration, delay);
        }
    }

    /// <returns>The colour that a sprite gets, with the channels of its own colour that the mode leaves alone.</returns>
    private Color Mix(Color own, Color tint) => mode switch
    {
        Mode.ColorOnly => tint.WithAlpha(own.A),
        Mode.AlphaOnly => own.WithAlpha(tint.A),
        _ => tint,
    };

    /// <summary>The fades that one execute, one revert or one call of <see cref="Tint"/> has begun.</summary>
    private sealed class Run
    {
        private readonly List<Tween> _unlitFades = [];
        private readonly List<LitFade> _litFades = [];

        /// <summary>Whether all fades were begun, and the event for the start was raised.</summary>
        public bool HasStarted { get; set; }

        /// <summary>Whether the run was halted, or replaced by another.</summary>
        public bool IsStopped { get; private set; }

        /// <summary>Whether all fades have reached their colours. False while the run starts, because more fades may follow.</summary>
        public bool IsOver
        {
            get
            {
                bool isUnlitOver = FirstUnlitFade is null or { IsComplete: true };
                return HasStarted && isUnlitOver && _litFades.TrueForAll(fade => fade.HasEnded);
            }
        }

        public Tween? FirstUnlitFade => _unlitFades.FirstOrDefault();

        public void Add(Tween unlitFade) => _unlitFades.Add(unlitFade);

        public LitFade Add(LitFade fade)
        {
            _litFades.Add(fade);
            return fade;
        }

        /// <param name="finish">Whether the sprites jump to the last colours of their fades, which raises the events for the ends.</param>
        public void Stop(bool finish)
        {
            if (IsStopped) return; // a listener of the ends below has begun another run, and so stops this one again
            IsStopped = true;
            foreach (Tween fade in _unlitFades) fade.Kill(finish);
            foreach (LitFade fade in _litFades) fade.Stop(finish);
        }
    }
}
