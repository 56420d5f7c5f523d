namespace Framework.Ads;

/// <summary>
/// Settings of an interface that makes room for a banner. It does nothing, and no place has one: in this game, banners lie between the
/// menus in the corners.
/// </summary>
public class BannerUIElement : Behaviour
{
    [Saved] private IBannerAd? _bannerAd;
    [Saved] private float _defaultCanvasHeight = 480;
    [Saved] private float _defaultValue = 42.2f;
    [Saved] private int _iosBonus = 6;
    [Saved] private LayoutElement? _layoutElement;
    [Saved] private LayoutGroup? _layoutGroup;
}
