namespace Framework.Core;

public abstract partial class FlatLightColor<T>
{
    private Dictionary<T, Routine?>? fadingCoroutines;
    private List<int>? _heldByTweens; // shown unlit until their tween has made this frame's step

    /// <summary>
    /// Fades a renderer's own colour, from the next frame on; on an inactive object it is done, callback included, at
    /// once. An earlier fade goes on unless it is stopped first.
    /// </summary>
    /// <returns>The fade, by which it can be stopped when it is no longer the latest; none if it is done.</returns>
    public Routine? CallFadeOriginalColor(T renderer, Color newColor, float duration, Action? callback = null, float delay = 0)
    {
        if (GameObject.IsActiveInHierarchy)
        {
            // Not on its own object: hidden in the middle of a fade, it is found in the new colour when it is shown again.
            Component host = manager?.engine.OrNone() ?? (Component)this;
            return (fadingCoroutines ??= [])[renderer] =
                host.StartRoutine(IE_Fade(renderer, newColor, duration, callback, delay));
        }

        SetOriginalColor(renderer, newColor);
        callback?.Invoke();
        return null;
    }

    /// <summary>Leaves the colour where the renderer's latest fade has brought it; its callback never comes.</summary>
    public void StopFadeOriginalColorCoroutine(T? renderer)
    {
        if (renderer is not null && fadingCoroutines is not null && fadingCoroutines.Remove(renderer, out Routine? fade))
            StopRoutine(fade);
    }

    public override void TweenerBeforeUpdate(int index)
    {
        if (!Has(index)) return;
        if (tweenerDelay > 0)
        {
            tweenerDelay = tweenerDelay - (Time.Now - tweenerTime);
            tweenerTime = Time.Now;
        }
        if (tweenerDelay <= 0) suspend = true;

        // Also during the delay, which may be another tween's: none may ever read a lit colour.
        if (!IsHeldByTween(index)) (_heldByTweens ??= []).Add(index);
        SetRendererColor(renderers[index], originals[index]);
    }

    public override void TweenerAfterUpdate(int index)
    {
        if (LetGo(index)) SetOriginalColor(GetRendererInMyList(index));
    }

    public override void TweenerRest(int index)
    {
        if (LetGo(index)) Relight();
    }

    private bool IsHeldByTween(int index) => _heldByTweens is { Count: > 0 } && _heldByTweens.Contains(index);

    private bool LetGo(int index)
    {
        suspend = false;
        return _heldByTweens?.Remove(index) ?? false;
    }

    private IEnumerator IE_Fade(T renderer, Color newColor, float duration, Action? callback, float delay)
    {
        yield return Wait.Seconds(delay);
        Color old = GetOriginalColor(RendererIndexInMyList(renderer));
        yield return Progress.Over(duration, share =>
        {
            if (this != null) SetOriginalColor(renderer, Color.Lerp(old, newColor, share));
        });
        if (this != null) callback?.Invoke();
    }
}
