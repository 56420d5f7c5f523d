namespace Framework.Core;

/// <summary>A sticker of the gift book: a shadow until it is collected. It hops under a finger.</summary>
public class GiftItem : Behaviour, IPressHandler
{
    private const float HOP = 0.25f; // of its size
    private const float HOPS_FOR = 0.45f; // seconds

    public Color disabledColor = Color.Black.WithAlpha(0.5f);
    public AudioClip? sound;
    public GameObject? hint; // switched on at a touch of the shadow: how to get more

    private List<Graphic>? graphics;
    private bool _isCollected;
    private float _hopsUntil;

    // Or it would show the hint again each time that the book is opened.
    protected override void WhenDisabled() => hint.OrNone()?.IsActiveSelf = false;

    public void SetActive(bool active)
    {
        _isCollected = active;
        graphics ??= GetComponentsBelow<Graphic>(includeInactive: true);
        foreach (Graphic graphic in graphics) graphic.Color = active ? Color.White : disabledColor;
    }

    public void OnPress(PointerEvent pointer)
    {
        if (Time.Now < _hopsUntil) return;
        _hopsUntil = Time.Now + HOPS_FOR;
        Transform.PunchScale(Transform.LocalScale * HOP, HOPS_FOR, vibrato: 3, elasticity: 0.5f);
        SoundManager.GetSoundManager()?.Play(sound);
        if (_isCollected || hint == null) return;
        hint.IsActiveSelf = false; // it begins anew
        hint.IsActiveSelf = true;
    }
}
