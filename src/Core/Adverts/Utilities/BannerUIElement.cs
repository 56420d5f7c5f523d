namespace Framework.Ads;

/// <summary>
/// Only the save format needs this component: nothing reads its fields, and no place has one. It stands for an interface that makes room
/// for a banner. In this game, banners lie between the menus in the corners, and need no room made.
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
