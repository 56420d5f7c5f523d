namespace Framework.Actions;

/// <summary>
/// Fades sprites to one colour when executed, and to another when reverted, such as a hot plate that glows. A loop repeats this for ever.
/// <para>
/// Each execute or revert is a run, which consists of a fade for each sprite. Sprites that the room lights fade through their light
/// receiver, and all others by a tween. The event for the end is raised once for each lit sprite, and once for all unlit ones together.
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

    private Run _run = new(); // the fades that were begun last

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

    /// <summary>Ends one fade of an execute, and not the whole run as in other modules.</summary>
    public override void ExecuteEnd()
    {
        bool isRunOver = EndOneFade(base.ExecuteEnd);
        if (isRunOver) ContinueLoop(afterExecute: true);
    }

    /// <summary>Ends one fade of a revert, and not the whole run as in other modules.</summary>
    public override void RevertEnd()
    {
        bool isRunOver = EndOneFade(base.RevertEnd);
        if (isRunOver) ContinueLoop(afterExecute: false);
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
    public void Tint(Color color, float duration, float delay, Action? callback)
    {
        StopFades(finish: false);
        StartFades(color, duration, delay, callback);
    }

    /// <param name="finish">Whether the sprites jump to the colour to which they were fading.</param>
    public void Halt(bool finish)
    {
        StopFades(finish);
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
        (float duration, float delay, _) = RunTiming.Of(property, isExecute);
        actionBasicProperty = property;
        StopFades(finish: false); // the fades below belong to a new run
        Run run = _run;

        run.EndsToCome = 1; // for the end of this method; otherwise, a fade that ends at once would be taken for the last
        StartCountedFades(isExecute, duration, delay);
        if (run != _run) return; // the end of a fade has led to another run

        if (isExecute) base.Execute(target, property);
        else base.Revert(target, property);
        if (run != _run) return; // a listener of the start has begun another run

        run.EndsToCome--;
        if (run.EndsToCome <= 0) EndWithoutFades(run, isExecute, duration, delay);
    }

    /// <summary>Starts the fades of the present run, and lets it wait for their ends.</summary>
    private void StartCountedFades(bool isExecute, float duration, float delay)
    {
        Run run = _run;
        Color color = isExecute ? executeValue : revertValue;
        Action end = isExecute ? ExecuteEnd : RevertEnd;
        StartFades(color, duration, delay, end);
        if (run != _run || run.UnlitFades.Count == 0) return;
        run.EndsToCome++;
        run.UnlitFades[0].WhenComplete(end); // one end for all unlit fades, which last equally long
    }

    /// <summary>
    /// Ends a run whose fades are over already, or that had nothing to fade. This raises no event: fades have raised theirs by themselves.
    /// </summary>
    private void EndWithoutFades(Run run, bool isExecute, float duration, float delay)
    {
        if (loopOptions == LoopOptions.None)
        {
            BecomeIdle();
            return;
        }

        // A loop takes its time even so, or it would go on without a pause.
        Tweens.Timer(this, duration, delay).WhenComplete(() =>
        {
            if (run == _run) ContinueLoop(isExecute);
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

    /// <summary>Counts the end of a fade, and raises the event for it.</summary>
    /// <returns>Whether this was the last fade of the run, and no listener has stopped or replaced the run.</returns>
    private bool EndOneFade(Action raiseEnd)
    {
        Run run = _run;
        run.EndsToCome--;
        bool isLast = run.EndsToCome == 0;
        raiseEnd();
        return isLast && run == _run;
    }

    private void StartFades(Color color, float duration, float delay, Action? litFadeEnded)
    {
        Run run = _run;
        for (int i = 0; i < renderers.Length; i++)
        {
            if (run != _run) return; // a fade that ended at once has led to another run
            SpriteRenderer renderer = renderers[i];
            if (!IsRendererStillChild(renderer)) continue;
            FlatLightReceiver? receiver = FindReceiver(i);
            bool isLeftOut = receiver is null && IsBelowReceiver(i);
            if (isLeftOut) continue; // a sprite that its receiver doesn't light isn't tinted either

            Color goal = Mix(renderer.GetUnlitColor(), color);
            if (receiver is null)
            {
                run.UnlitFades.Add(renderer.TweenColor(goal, duration, delay).Unscaled());
                continue;
            }
            var fade = new LitFade(receiver, renderer, goal, litFadeEnded);
            run.LitFades.Add(fade);
            run.EndsToCome++;
            fade.Start(duration, delay);
        }
    }

    /// <summary>Stops the present run. The next fades belong to a new one.</summary>
    private void StopFades(bool finish)
    {
        Run stopped = _run;
        _run = new Run(); // first, because a listener of the ends below may start new fades
        foreach (Tween fade in stopped.UnlitFades) fade.Kill(finish);
        foreach (LitFade fade in stopped.LitFades) fade.Stop(finish);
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
        public List<Tween> UnlitFades { get; } = [];

        public List<LitFade> LitFades { get; } = [];

        /// <summary>
        /// How many ends an execute or a revert still waits for: one for each lit fade, one for all unlit fades together, and one for
        /// <see cref="StartRun"/> itself.
        /// </summary>
        public int EndsToCome { get; set; }
    }
}
