namespace Framework.Core;

/// <summary>The loading screen. It covers the world while rooms change, and shows a picture of the next room, called a tooltip.</summary>
public class LoadingScreenHandler : Behaviour
{
    public const string LOAD_SCREEN_NAME = "Dynamic Loading Screen";

    public GameObject tooltipsGameObject = null!; // the child that shows the picture

    private Image? _toolTipImage;
    private Graphic[] _loadingScreenGraphicChildren = [];
    private Room? _loadingRoom; // the room that is about to be shown
    private Sprite[] _generalTooltips = []; // pictures that may be shown on the way to any room

    public bool IsVisible => GameObject.IsActiveSelf;

    protected override void WhenEnabled() => Graphics.IsWindowCovered = true;

    protected override void WhenDisabled() => Graphics.IsWindowCovered = false;

    /// <summary>Finds the parts of the screen, and puts it before everything else on its canvas.</summary>
    public void Initialize()
    {
        _loadingScreenGraphicChildren = [.. GetComponentsBelow<Graphic>(includeInactive: true)];
        if (tooltipsGameObject == null)
        {
            Debug.LogWarning($"{GetType().FullName} no tooltips game object defined!", this);
            return;
        }

        _toolTipImage = tooltipsGameObject.GetComponent<Image>();
        if (_toolTipImage == null)
        {
            Debug.LogWarning($"{GetType().FullName} no tooltips image on {tooltipsGameObject}", tooltipsGameObject);
            return;
        }

        Name = LOAD_SCREEN_NAME;
        Transform.LocalScale = Vector3.One;
        if (Transform.Parent is { } canvas) Transform.SiblingIndex = canvas.ChildCount - 1;
        tooltipsGameObject.IsActiveSelf = false;
    }

    public void ShowLoadingScreen(Room room)
    {
        if (_loadingScreenGraphicChildren.Length == 0) Initialize();
        if (_loadingRoom != room) HideTooltip();
        _loadingRoom = room;
        GameObject.IsActiveSelf = true;
        SetChildGraphicsAlpha(1);
    }

    /// <summary>Shows a picture: one of the room's own, or one of those that are given here.</summary>
    public void ShowTooltips(Sprite[]? extraTooltips)
    {
        if (extraTooltips is not null) AddSpritesToTooltips(extraTooltips);
        ShowNextTooltip();
    }

    public void AddSpritesToTooltips(Sprite[] generalTooltips)
    {
        _generalTooltips = generalTooltips;
        foreach (Sprite sprite in _generalTooltips) _loadingRoom?.tooltips?.AddTemporaryTooltip(sprite);
    }

    public void ShowNextTooltip() => Display(_loadingRoom?.tooltips?.GetNextTooltip());

    public void HideLoadingScreenAndTooltip()
    {
        HideTooltip();
        GameObject.IsActiveSelf = false;
        SetChildGraphicsAlpha(0);
    }

    public void HideTooltip()
    {
        Display(null);
        _loadingRoom?.tooltips?.UnloadAllSprites();
    }

    public void SetChildGraphicsAlpha(float value)
    {
        foreach (Graphic graphic in _loadingScreenGraphicChildren) graphic.Color = graphic.Color with { A = value };
    }

    private void Display(Sprite? tooltip)
    {
        if (_toolTipImage == null) return;
        _toolTipImage.Sprite = tooltip;
        tooltipsGameObject.IsActiveSelf = tooltip != null;
    }
}
