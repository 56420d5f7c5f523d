namespace Framework.Core;

/// <summary>
/// The page with all games of the family. At its top is a large place in which some games take turns. Below are sections with a tile for
/// each game. The web host says which sections there are, and which games are in them.
/// </summary>
public class PromotionScreen : CrossPromoScreen
{
    public const string CustomizerName = "promotionscreen"; // the page's name in reports

    [Saved] private string _headerGroupKey = "PromotionScreenHeader"; // the group of games for the place at the top
    [Saved] private string _showPropertyKey = "show_in_promotion_screen"; // the option that marks the groups for this page
    [Saved] private PromotionScreenGroupElement _groupElementPrefab = null!;
    [Saved] private PromotionScreenHeader _groupElementHeader = null!;
    [Saved] private RectTransform _groupsParent = null!;

    private bool _isBeingFilled; // Show is adding the sections, and will arrange them together: a header that hides at once must not

    public void SetParts(RectTransform groups, PromotionScreenHeader header, PromotionScreenGroupElement section)
    {
        _groupsParent = groups;
        _groupElementHeader = header;
        _groupElementPrefab = section;
    }

    public override void Show(IFileClient fileClient, CrossPromoConfiguration? configuration)
    {
        _isBeingFilled = true;
        foreach (GamesGroup group in configuration?.Groups ?? [])
        {
            bool isForThisPage = group.TryGetProperty(_showPropertyKey, out BooleanDynamicProperty? isShown) && isShown.Value;
            if (!isForThisPage) continue;
            if (group.GroupKey == _headerGroupKey) AddHeader(group, fileClient);
            else AddSection(group, fileClient);
        }
        _isBeingFilled = false;
        UpdateLayout();
    }

    /// <summary>
    /// Arranges the sections below each other, unless they are still being added. The header calls this when it hides.
    /// </summary>
    public void UpdateLayout()
    {
        if (!_isBeingFilled) UIUtils.UpdateNestedLayoutOnce(_groupsParent, width: false, height: true);
    }

    /// <summary>Describes for reports a place on this page.</summary>
    /// <param name="part">The place within the header or a section.</param>
    private static Customizer OnThisPage(Customizer part) => new() { Name = CustomizerName, Children = part };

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
        if (header.GetActiveGame(out ResolvedGameInfo game)) RaiseClickedGame(header.Group, game, OnThisPage(customizer));
    }

    private void Header_Impression(PromotionScreenHeader header, Customizer customizer)
    {
        if (header.GetActiveGame(out ResolvedGameInfo game)) RaiseImpression(header.Group, game.Info, OnThisPage(customizer));
        else Debug.LogError("This should never happen!"); // a header reports a game only after it has become the active one
    }

    private void Section_Clicked(PromotionScreenGroupElement section, PromotionScreenGameElement tile, Customizer customizer) =>
        RaiseClickedGame(section.Group, tile.GameData!.Value, OnThisPage(customizer));

    private void Section_Impression(PromotionScreenGroupElement section, PromotionScreenGameElement tile, Customizer customizer) =>
        RaiseImpression(section.Group, tile.GameData!.Value.Info, OnThisPage(customizer));
}
