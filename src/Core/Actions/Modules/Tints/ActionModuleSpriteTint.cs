namespace Framework.Actions;

/// <summary>
/// Fades sprites to one colour when executed, and to another when reverted, such as a hot plate that glows. A loop repeats this for ever.
/// <para>
/// Sprites that the room lights fade through their light receiver, and all others by a tween. Each execute or revert is a run. Its end
/// is told once for each lit sprite, and once for all unlit ones together.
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

    private readonly List<Tween> _unlitFades = [];
    private readonly List<LitFade> _litFades = [];
    private int _runNumber; // goes up when the fades are stopped. So a method sees whether a listener has ended its run meanwhile.
    private int _endsToCome; // how often the end of the present run has yet to be told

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
        StartRun(executeValue, property, isExecute: true, tellStart: () => base.Execute(target, property));
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (OrLastTarget(target) is not { } tinted)
        {
            base.Revert(target, property); // logs a warning
            return;
        }
        InitIfNeeded(tinted);
        StartRun(revertValue, property, isExecute: false, tellStart: () => base.Revert(target, property));
    }

    public override void ExecuteEnd()
    {
        bool isRunOver = TellEnd(base.ExecuteEnd);
        if (isRunOver) ContinueLoop(afterExecute: true);
    }

    public override void RevertEnd()
    {
        bool isRunOver = TellEnd(base.RevertEnd);
        if (isRunOver) ContinueLoop(afterExecute: false);
    }

    public override void AfterLoad(Room room)
    {
        // The sprites were saved half faded, and an execute takes the colours that it finds for their first ones. Without this, they would
        // be paler at each visit.
        if (OwesExecute && loopOptions == LoopOptions.Loop && Init(lastTarget)) ResetRenderersColors();
        base.AfterLoad(room);
    }

    /// <summary>Fades the sprites to a colour, and stops what was fading them before.</summary>
    /// <param name="callback">Called at the end of each lit sprite's fade.</param>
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

    private void StartRun(Color color, ActionBasicProperty? property, bool isExecute, Action tellStart)
    {
        (float duration, float delay, _) = RunTiming.Of(property, isExecute);
        Action end = isExecute ? ExecuteEnd : RevertEnd;
        actionBasicProperty = property;
        StopFades(finish: false);
        int run = _runNumber;

        // On a hidden object, a fade ends as soon as it begins. This method counts as an end to come until it has started all fades, so
        // that none of them is taken for the last.
        _endsToCome = 1;
        StartFades(color, duration, delay, end);
        if (run != _runNumber) return;
        if (_unlitFades.Count > 0)
        {
            _endsToCome++;
            _unlitFades[0].WhenComplete(end);
        }
        tellStart();
        if (run != _runNumber) return;
        _endsToCome--;
        if (_endsToCome > 0) return;

        // All fades are over already, or there was nothing to fade.
        if (loopOptions == LoopOptions.None)
        {
            BecomeIdle();
            return;
        }
        Tweens.Timer(this, duration, delay).WhenComplete(() =>
        {
            if (run == _runNumber) ContinueLoop(isExecute);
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

    /// <returns>Whether this was the last end of the run, and no listener has stopped or replaced the run.</returns>
    private bool TellEnd(Action tell)
    {
        int run = _runNumber;
        _endsToCome--;
        bool isLast = _endsToCome == 0;
        tell();
        return isLast && run == _runNumber;
    }

    private void StartFades(Color color, float duration, float delay, Action? litFadeEnded)
    {
        int run = _runNumber;
        for (int i = 0; i < renderers.Length; i++)
        {
            if (run != _runNumber) return; // a fade that ended at once has led to another run
            if (!IsRendererStillChild(renderers[i]) || !TryFindReceiver(i, out FlatLightReceiver? receiver)) continue;

            Color goal = Mix(renderers[i].GetUnlitColor(), color);
            if (receiver is null)
            {
                _unlitFades.Add(renderers[i].TweenColor(goal, duration, delay).Unscaled());
                continue;
            }
            var fade = new LitFade(receiver, renderers[i], goal, litFadeEnded);
            _litFades.Add(fade);
            _endsToCome++;
            fade.Start(duration, delay);
        }
    }

    private void StopFades(bool finish)
    {
        _runNumber++;
        _endsToCome = 0;

        // Copied first, because a listener of their ends may start new fades.
        Tween[] unlitFades = [.. _unlitFades];
        LitFade[] litFades = [.. _litFades];
        _unlitFades.Clear();
        _litFades.Clear();
        foreach (Tween fade in unlitFades) fade.Kill(finish);
        foreach (LitFade fade in litFades) fade.Stop(finish);
    }

    /// <returns>The colour that a sprite gets, with the channels of its own colour that the mode leaves alone.</returns>
    private Color Mix(Color own, Color tint) => mode switch
    {
        Mode.ColorOnly => tint.WithAlpha(own.A),
        Mode.AlphaOnly => own.WithAlpha(tint.A),
        _ => tint,
    };
}
