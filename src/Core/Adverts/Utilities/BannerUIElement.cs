namespace Framework.Ads;

/// <summary>How much room an interface leaves for a banner.</summary>
public class BannerUIElement : Behaviour
{
    [Saved] private IBannerAd? _bannerAd;
    [Saved] private float _defaultCanvasHeight = 480;
    [Saved] private float _defaultValue = 42.2f;
    [Saved] private int _iosBonus = 6;
    [Saved] private LayoutElement? _layoutElement;
    [Saved] private LayoutGroup? _layoutGroup;
}
