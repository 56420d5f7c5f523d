namespace Framework.Core;

/// <summary>The base of the pages over the whole game: a cross, which the back key stands for, and what they report.</summary>
public abstract class CrossPromoScreen : Behaviour, ICrossPromoScreen
{
    [Saved] private Button _closeButton = null!;

    public event ClickedGameDelegate? ClickedGame;

    public event ImpressionDelegate? Impression;

    public Button CloseButton { set => _closeButton = value; }

    protected override void WhenCreated() => OpenViews.Add(this, Close);

    protected override void Start() => _closeButton.Clicked.AddListener(Close);

    protected override void WhenDestroyed() => _closeButton.OrNone()?.Clicked.RemoveListener(Close);

    public abstract void Show(IFileClient fileClient, CrossPromoConfiguration? configuration);

    public void Close() => Destroy(Transform.Root.GameObject);

    protected void Report(GamesGroup group, ResolvedGameInfo clicked, Customizer customizer) =>
        ClickedGame?.Invoke(group, clicked, customizer);

    protected void Report(GamesGroup group, GameInfo shown, Customizer customizer) => Impression?.Invoke(group, shown, customizer);
}
