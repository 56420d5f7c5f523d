namespace Framework.Core;

/// <summary>
/// A page over the whole game that promotes other games. It closes by the cross in its corner and by the back key, and tells when a game is
/// shown or tapped.
/// </summary>
public abstract class CrossPromoScreen : Behaviour, ICrossPromoScreen
{
    [Saved] private Button _closeButton = null!;

    /// <summary>A game is tapped.</summary>
    public event ClickedGameDelegate? ClickedGame;

    /// <summary>A game is seen for the first time since the page has opened.</summary>
    public event ImpressionDelegate? Impression;

    public Button CloseButton { set => _closeButton = value; }

    protected override void WhenCreated() => OpenViews.Add(this, Close); // the back key closes the page

    protected override void Start() => _closeButton.Clicked.AddListener(Close);

    protected override void WhenDestroyed() => _closeButton.OrNone()?.Clicked.RemoveListener(Close);

    public abstract void Show(IFileClient fileClient, CrossPromoConfiguration? configuration);

    public void Close() => Destroy(Transform.Root.GameObject);

    protected void RaiseClickedGame(GamesGroup group, ResolvedGameInfo game, Customizer customizer) =>
        ClickedGame?.Invoke(group, game, customizer);

    protected void RaiseImpression(GamesGroup group, GameInfo game, Customizer customizer) =>
        Impression?.Invoke(group, game, customizer);
}
