namespace Framework.Core;

/// <summary>A lamp's glow, and what it gives to things near by: both come with the dark. By day there is but a little glow.</summary>
[Saved]
public class Lamplight : Behaviour
{
    private const float SEEN_FROM = 0.4f; // a room that a ceiling lamp lights is no darker, and its lamps glow
    private const float BY_DAY = 0.4f; // of the glow: whoever switches it on sees that it shines

    public SpriteRenderer[] pool = []; // pictures of light
    // In the dark: how opaque those are, and how strong its source is.
    public float glow = 1;
    public float strength = 1;

    private FlatLightSource? _source;
    private FlatLightController? _light;
    private float _darkness = -1;

    protected override void WhenCreated()
    {
        _source = GetComponent<FlatLightSource>();
        _light = ManagerRunner.Find<EnvironmentManager>()?.flatLightManager;
    }

    protected override void WhenEnabled() => Follow();

    protected override void Update(float seconds) => Follow();

    internal void Follow()
    {
        float darkness = _light?.Darkness ?? 1;
        if (darkness == _darkness) return;
        _darkness = darkness;
        _source.OrNone()?.intensity = strength * darkness;
        float seen = Math.Clamp(darkness / SEEN_FROM, BY_DAY, 1);
        foreach (SpriteRenderer picture in pool) picture.FlatLightSpriteRendererSetAlpha(glow * seen);
    }
}
