namespace Framework.Core;

/// <summary>
/// Adapts a lamp to the dark. The darker the room, the more the lamp glows and the more it lights what is near. By day, it only glows a
/// little.
/// </summary>
[Saved]
public class Lamplight : Behaviour
{
    private const float FULL_GLOW_DARKNESS = 0.4f; // from here on it glows fully; at night, a room with a ceiling lamp on is about as dark
    private const float LEAST_GLOW = 0.4f; // by day, as a share of the full glow; a child must see that the lamp is on

    public SpriteRenderer[] pool = []; // the pictures of its glow
    public float glow = 1; // how opaque these pictures are in the dark
    public float strength = 1; // how strongly it lights what is near, in the dark

    private FlatLightSource? _source;
    private FlatLightController? _light;
    private float _darkness = -1; // of the room when the lamp last adapted to it; -1 if it never has

    protected override void WhenCreated()
    {
        _source = GetComponent<FlatLightSource>();
        _light = ManagerRunner.Find<EnvironmentManager>()?.flatLightManager;
    }

    protected override void WhenEnabled() => AdaptToDarkness();

    protected override void Update(float seconds) => AdaptToDarkness();

    internal void AdaptToDarkness()
    {
        float darkness = _light?.Darkness ?? 1;
        if (darkness == _darkness) return;
        _darkness = darkness;
        _source.OrNone()?.intensity = strength * darkness;
        float glowShare = Math.Clamp(darkness / FULL_GLOW_DARKNESS, LEAST_GLOW, 1);
        foreach (SpriteRenderer picture in pool) picture.FlatLightSpriteRendererSetAlpha(glow * glowShare);
    }
}
