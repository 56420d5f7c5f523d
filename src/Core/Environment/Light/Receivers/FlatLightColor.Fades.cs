namespace Framework.Core;

// This part is about colours that change bit by bit. There are two ways. A fade changes the original colour of a renderer. A tween knows
// nothing about light: it reads the colour that a renderer shows, and writes a new one. So the renderer is shown in its original colour
// before each step of the tween. What the tween has written then becomes the original colour.
public abstract partial class FlatLightColor<T>
{
    private Dictionary<T, Routine?>? _fades; // the latest fade of each renderer
    private List<int>? _heldByTweens; // renderers in their original colour, whose tween has not made its step in this frame

    /// <summary>
    /// Fades the original colour of a renderer to another one, from the next frame on. If this object is hidden, the renderer has the new
    /// colour at once. An earlier fade of the same renderer is not stopped by this.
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

        // This happens also during the delay. It may be the delay of another tween, and no tween must ever read a lit colour.
        if (!IsHeldByTween(index))
        {
            _heldByTweens ??= [];
            _heldByTweens.Add(index);
        }
        SetRendererColor(renderers[index], originals[index]);
    }

    public override void TweenerAfterUpdate(int index)
    {
        if (ReleaseFromTween(index)) SetOriginalColor(GetRendererInMyList(index));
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
        suspend = false;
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
