namespace Framework.Core;

// This part is about colours that change bit by bit. There are two ways. A fade changes the original colour of a renderer. A tween knows
// nothing about light: it reads the colour that a renderer shows, and writes a new one. So a FlatLightUpdateSubscriber makes three calls in
// each frame of a tween:
// 1. TweenerBeforeUpdate shows the renderer in its original colour. From now on, the tween "holds" the renderer, and the light leaves it
//    alone.
// 2. TweenerAfterUpdate comes after a step of the tween. What the tween has written becomes the original colour, and is lit.
// 3. TweenerRest comes at the end. If the tween has made no step, it lights the renderer again. Otherwise it does nothing.
//
// The light leaves a single renderer alone while it is in `_heldByTweens` (see Paint), and all of them while `suspend` is set (see
// OnLightChange). A tween that still waits for its delay only holds its own renderer.
public abstract partial class FlatLightColor<T>
{
    private Dictionary<T, Routine?>? _fades; // the latest fade of each renderer, even if it has ended
    private List<int>? _heldByTweens; // the indexes of the renderers that are held by a tween just now

    /// <summary>
    /// Fades the original colour of a renderer to another one, from the next frame on. If this object is hidden, the renderer has the new
    /// colour at once. An earlier fade of the same renderer goes on, so stop it first.
    /// </summary>
    /// <param name="duration">In seconds, after the delay.</param>
    /// <param name="callback">Called at the end of the fade.</param>
    /// <returns>The fade, or null if it is over already.</returns>
    public Routine? CallFadeOriginalColor(T renderer, Color newColor, float duration, Action? callback = null, float delay = 0)
    {
        if (!GameObject.IsActiveInHierarchy)
        {
            SetOriginalColor(renderer, newColor);
            callback?.Invoke();
            return null;
        }

        // The fade runs on the light's engine, so that it ends even if this object is hidden meanwhile.
        Component host = manager?.engine.OrNone() ?? (Component)this;
        Routine? fade = host.StartRoutine(IE_Fade(renderer, newColor, duration, callback, delay));
        _fades ??= [];
        _fades[renderer] = fade;
        return fade;
    }

    /// <summary>
    /// Stops the latest fade of a renderer, which keeps the colour that it has by now. The callback of the fade isn't called.
    /// </summary>
    public void StopFadeOriginalColorCoroutine(T? renderer)
    {
        if (renderer is not null && _fades is not null && _fades.Remove(renderer, out Routine? fade)) StopRoutine(fade);
    }

    public override void TweenerBeforeUpdate(int index)
    {
        if (!HasRenderer(index)) return;
        if (tweenerDelay > 0)
        {
            tweenerDelay -= Time.Now - tweenerTime;
            tweenerTime = Time.Now;
        }
        if (tweenerDelay <= 0) suspend = true;

        // The renderer is held even during the delay. All tweens of this object share one delay, so this tween may have begun already.
        if (!IsHeldByTween(index))
        {
            _heldByTweens ??= [];
            _heldByTweens.Add(index);
        }
        SetRendererColor(renderers[index], originals[index]);
    }

    public override void TweenerAfterUpdate(int index)
    {
        if (!ReleaseFromTween(index)) return;
        T? renderer = GetRendererInMyList(index);
        SetOriginalColor(renderer, GetRendererColor(renderer));
    }

    public override void TweenerRest(int index)
    {
        if (ReleaseFromTween(index)) Relight();
    }

    private bool IsHeldByTween(int index) => _heldByTweens is { Count: > 0 } && _heldByTweens.Contains(index);

    /// <summary>Lets the light tint a renderer again.</summary>
    /// <returns>Whether the renderer was held by a tween.</returns>
    private bool ReleaseFromTween(int index)
    {
        suspend = false; // or this renderer couldn't be lit now; others that are held stay in the list, and so keep their colours
        return _heldByTweens?.Remove(index) ?? false;
    }

    private IEnumerator IE_Fade(T renderer, Color newColor, float duration, Action? callback, float delay)
    {
        yield return Wait.Seconds(delay);
        Color oldColor = GetOriginalColor(RendererIndexInMyList(renderer));
        yield return Progress.Over(duration, progress =>
        {
            // This may have been destroyed, because the fade runs on another object.
            if (this != null) SetOriginalColor(renderer, Color.Lerp(oldColor, newColor, progress));
        });
        if (this != null) callback?.Invoke();
    }
}
