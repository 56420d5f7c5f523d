namespace Framework.Core;

/// <summary>A sticker in the sticker book. It looks like a shadow until the child has got it, and hops when it is touched.</summary>
public class GiftItem : Behaviour, IPressHandler
{
    private const float HOP_SIZE = 0.25f; // how much the sticker grows, as a share of its size
    private const float HOP_SECONDS = 0.45f;

    public Color disabledColor = Color.Black.WithAlpha(0.5f); // of the shadow
    public AudioClip? sound;
    public GameObject? hint; // a picture that tells how to get more stickers; it appears when a shadow is touched

    private List<Graphic>? _graphics;
    private bool _isCollected;
    private float _hopEnd; // in the game's time

    // The hint must not appear again by itself when the book is opened the next time.
    protected override void WhenDisabled() => hint.OrNone()?.IsActiveSelf = false;

    /// <summary>Shows the sticker in its colours, or as a shadow.</summary>
    public void SetActive(bool active)
    {
        _isCollected = active;
        _graphics ??= GetComponentsBelow<Graphic>(includeInactive: true);
        foreach (Graphic graphic in _graphics) graphic.Color = active ? Color.White : disabledColor;
    }

    public void OnPress(PointerEvent pointer)
    {
        if (Time.Now < _hopEnd) return;
        _hopEnd = Time.Now + HOP_SECONDS;
        Transform.PunchScale(Transform.LocalScale * HOP_SIZE, HOP_SECONDS, vibrato: 3, elasticity: 0.5f);
        SoundManager.GetSoundManager()?.Play(sound);
        if (!_isCollected && hint != null) ShowFromStart(hint);
    }

    /// <summary>Shows something animated. If it is shown already, its animation begins anew.</summary>
    private static void ShowFromStart(GameObject animated)
    {
        animated.IsActiveSelf = false;
        animated.IsActiveSelf = true;
    }
}
