namespace Framework.Core;

/// <summary>The page with all games of the family: a large place on top where some take turns, and sections with tiles.</summary>
public class PromotionScreen : CrossPromoScreen
{
    public const string CustomizerName = "promotionscreen";

    [Saved] private string _headerGroupKey = "PromotionScreenHeader";
    [Saved] private string _showPropertyKey = "show_in_promotion_screen";
    [Saved] private PromotionScreenGroupElement _groupElementPrefab = null!;
    [Saved] private PromotionScreenHeader _groupElementHeader = null!;
    [Saved] private RectTransform _groupsParent = null!;

    private bool _isShowing; // being filled

    public void SetParts(RectTransform groups, PromotionScreenHeader header, PromotionScreenGroupElement section)
    {
        _groupsParent = groups;
        _groupElementHeader = header;
        _groupElementPrefab = section;
    }

    public override void Show(IFileClient fileClient, CrossPromoConfiguration? configuration)
    {
        _isShowing = true;
        foreach (GamesGroup group in configuration?.Groups ?? [])
        {
            if (!group.TryGetProperty(_showPropertyKey, out BooleanDynamicProperty? isShown) || !isShown.Value) continue;
            if (group.GroupKey == _headerGroupKey) AddHeader(group, fileClient);
            else AddSection(group, fileClient);
        }
        _isShowing = false;
        UpdateLayout();
    }

    public void UpdateLayout()
    {
        if (!_isShowing) UIUtils.UpdateNestedLayoutOnce(_groupsParent, width: false, height: true);
    }

    private static Customizer Wrap(Customizer inner) => new() { Name = CustomizerName, Children = inner };

    private void AddHeader(GamesGroup group, IFileClient fileClient)
    {
        PromotionScreenHeader header = Clone(_groupElementHeader, _groupsParent);
        header.Transform.LocalScale = Vector3.One;
        header.Initialize(this, group, fileClient);
        header.Clicked += Header_Clicked;
        header.Impression += Header_Impression;
    }

    private void AddSection(GamesGroup group, IFileClient fileClient)
    {
        PromotionScreenGroupElement section = Clone(_groupElementPrefab, _groupsParent);
        section.Transform.LocalScale = Vector3.One;
        section.Clicked += Section_Clicked;
        section.Impression += Section_Impression;
        section.Initialize(group, fileClient);
    }

    private void Header_Clicked(PromotionScreenHeader header, Customizer customizer)
    {
        if (header.GetActiveGame(out ResolvedGameInfo game)) Report(header.Group, game, Wrap(customizer));
    }

    private void Header_Impression(PromotionScreenHeader header, Customizer customizer)
    {
        if (header.GetActiveGame(out ResolvedGameInfo game)) Report(header.Group, game.Info, Wrap(customizer));
        else Debug.LogError("This should never happen!");
    }

    private void Section_Clicked(PromotionScreenGroupElement section, PromotionScreenGameElement tile, Customizer customizer) =>
        Report(section.Group, tile.GameData!.Value, Wrap(customizer));

    private void Section_Impression(PromotionScreenGroupElement section, PromotionScreenGameElement tile, Customizer customizer) =>
        Report(section.Group, tile.GameData!.Value.Info, Wrap(customizer));
}
