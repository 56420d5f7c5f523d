namespace Framework.Actions;

/// <summary>
/// Fades sprites to one colour and back to another, once or for ever. It tells of an end once for all unlit sprites, and
/// once for each lit one.
/// </summary>
[Saved]
public class ActionModuleSpriteTint : ActionModuleSpriteRenderer
{
    public Mode mode;
    public LoopOptions loopOptions;
    public Color executeValue = Color.Green;
    public Color revertValue = Color.White;
    public ActionBasicProperty? actionBasicProperty; // of the last run, for the loops
    public Color[]? initialColors; // unlit, at the start of the last execute

    private readonly List<Tween> tweeners = [];
    private readonly List<LitFade> _litFades = [];
    private int _run; // changes whenever the fades are stopped, also by a listener in the middle of a call
    private int _endsOwed; // by the present run

    public ActionModuleSpriteTint() { }

    public ActionModuleSpriteTint(Color executeColor, Color revertColor, bool recursive)
    {
        executeValue = executeColor;
        revertValue = revertColor;
        this.recursive = recursive;
    }

    public enum Mode { ColorAndAlpha = 0, ColorOnly = 1, AlphaOnly = 2 }

    public enum LoopOptions { None = 0, Loop = 1, Yoyo = 2 }

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        if (target == null)
        {
            base.Execute(target, property);
            return;
        }
        InitIfNeeded(target);
        initialColors = Array.ConvertAll(renderers, renderer => renderer == null ? Color.White : renderer.GetUnlitColor());
        StartRun(executeValue, property, isExecute: true, announce: () => base.Execute(target, property));
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (OrLastTarget(target) is not { } tinted)
        {
            base.Revert(target, property);
            return;
        }
        InitIfNeeded(tinted);
        StartRun(revertValue, property, isExecute: false, announce: () => base.Revert(target, property));
    }

    public override void ExecuteEnd()
    {
        if (TellOfEnd(base.ExecuteEnd)) GoOn(afterExecute: true);
    }

    public override void RevertEnd()
    {
        if (TellOfEnd(base.RevertEnd)) GoOn(afterExecute: false);
    }

    public override void AfterLoad(Room room)
    {
        // Else the colour that it was saved with would be the loop's first from now on, paler with every visit.
        if (OwesExecute && loopOptions == LoopOptions.Loop && Init(lastTarget)) ResetRenderersColors();
        base.AfterLoad(room);
    }

    /// <summary>Replaces its fades by new ones.</summary>
    /// <param name="callback">Called at the end of each lit sprite's fade.</param>
    public void Tint(Color color, float duration, float delay, Action? callback)
    {
        StopFades(finish: false);
        StartFades(color, duration, delay, callback);
    }

    public void Halt(bool finish)
    {
        StopFades(finish);
        FinishHalt();
    }

    public void ResetRenderersColors()
    {
        for (int i = 0; i < renderers.Length && i < initialColors?.Length; i++)
        {
            if (IsRendererStillChild(renderers[i])) renderers[i].SetUnlitColor(initialColors[i]);
        }
    }

    private void StartRun(Color color, ActionBasicProperty? property, bool isExecute, Action announce)
    {
        var (duration, delay, _) = RunTiming.Of(property, isExecute);
        Action end = isExecute ? ExecuteEnd : RevertEnd;
        actionBasicProperty = property;
        StopFades(finish: false);

        // On a hidden object fades end at once. The start owes an end itself, so that none of those is the last.
        int run = _run;
        _endsOwed = 1;
        StartFades(color, duration, delay, end);
        if (run != _run) return;
        if (tweeners.Count > 0)
        {
            _endsOwed++;
            tweeners[0].WhenComplete(end);
        }
        announce();
        if (run != _run || --_endsOwed > 0) return;
        if (loopOptions == LoopOptions.None) BecomeIdle();
        else Tweens.Timer(this, duration, delay).WhenComplete(() => { if (run == _run) GoOn(afterExecute: isExecute); });
    }

    private void GoOn(bool afterExecute)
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

    /// <returns>Whether it was the last end of a run that nobody has stopped or replaced.</returns>
    private bool TellOfEnd(Action tell)
    {
        int run = _run;
        bool isLast = --_endsOwed == 0;
        tell();
        return isLast && run == _run;
    }

    private void StartFades(Color color, float duration, float delay, Action? litFadeEnded)
    {
        for (int i = 0, run = _run; i < renderers.Length && run == _run; i++)
        {
            SpriteRenderer renderer = renderers[i];
            if (!IsRendererStillChild(renderer) || !TryFindReceiver(i, out FlatLightReceiver? receiver)) continue;

            Color to = Mixed(renderer.GetUnlitColor(), color);
            if (receiver is null)
            {
                tweeners.Add(renderer.TweenColor(to, duration, delay).Unscaled());
                continue;
            }
            var fade = new LitFade(receiver, renderer, to, litFadeEnded);
            _litFades.Add(fade);
            _endsOwed++;
            fade.Start(duration, delay);
        }
    }

    private void StopFades(bool finish)
    {
        _run = _run + 1;
        _endsOwed = 0;
        // A listener of their ends may start others.
        Tween[] direct = [.. tweeners];
        LitFade[] lit = [.. _litFades];
        tweeners.Clear();
        _litFades.Clear();
        foreach (Tween tween in direct) tween.Kill(finish);
        foreach (LitFade fade in lit) fade.Stop(finish);
    }

    private Color Mixed(Color own, Color tint) => mode switch
    {
        Mode.ColorOnly => tint.WithAlpha(own.A),
        Mode.AlphaOnly => own.WithAlpha(tint.A),
        _ => tint,
    };
}
