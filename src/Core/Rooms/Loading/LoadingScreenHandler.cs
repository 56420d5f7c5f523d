namespace Framework.Core;

/// <summary>The loading screen. It covers the world while rooms change, and shows a picture of the next room, called a tooltip.</summary>
public class LoadingScreenHandler : Behaviour
{
    public const string LOAD_SCREEN_NAME = "Dynamic Loading Screen";

    public GameObject tooltipsGameObject = null!; // the child that shows the picture

    private Image? _tooltipImage;
    private Graphic[] _graphics = []; // everything that the screen consists of
    private Room? _nextRoom; // the room that is about to be shown

    public bool IsVisible => GameObject.IsActiveSelf;

    protected override void WhenEnabled() => Graphics.IsWindowCovered = true;

    protected override void WhenDisabled() => Graphics.IsWindowCovered = false;

    /// <summary>Finds the parts of the screen, and puts it before everything else on its canvas.</summary>
    public void Initialize()
    {
        _graphics = [.. GetComponentsBelow<Graphic>(includeInactive: true)];
        Name = LOAD_SCREEN_NAME;
        Transform.LocalScale = Vector3.One;
        if (Transform.Parent is { } canvas) Transform.SiblingIndex = canvas.ChildCount - 1;
        FindTooltipImage();
    }

    private void FindTooltipImage()
    {
        if (tooltipsGameObject == null)
        {
            Debug.LogWarning($"{GetType().FullName} no tooltips game object defined!", this);
            return;
        }

        _tooltipImage = tooltipsGameObject.GetComponent<Image>();
        if (_tooltipImage == null)
        {
            Debug.LogWarning($"{GetType().FullName} no tooltips image on {tooltipsGameObject}", tooltipsGameObject);
            return;
        }
        tooltipsGameObject.IsActiveSelf = false;
    }

    /// <summary>Covers the world. <see cref="ShowTooltips"/> then adds a picture.</summary>
    /// <param name="room">The room that is about to be shown.</param>
    public void ShowLoadingScreen(Room room)
    {
        if (_graphics.Length == 0) Initialize();
        if (_nextRoom != room) HideTooltip();
        _nextRoom = room;
        GameObject.IsActiveSelf = true;
        SetChildGraphicsAlpha(1);
    }

    /// <summary>Shows a picture of the next room, or one of those that suit every room.</summary>
    /// <param name="extraTooltips">
    /// The pictures that suit every room. The next room keeps them from now on. Null adds none to those that it has already.
    /// </param>
    public void ShowTooltips(Sprite[]? extraTooltips)
    {
        if (extraTooltips is not null) AddSpritesToTooltips(extraTooltips);
        ShowNextTooltip();
    }

    /// <summary>Lets the screen also choose from these pictures on the way to the next room.</summary>
    public void AddSpritesToTooltips(Sprite[] generalTooltips)
    {
        foreach (Sprite sprite in generalTooltips) _nextRoom?.tooltips?.AddTemporaryTooltip(sprite);
    }

    public void ShowNextTooltip() => Display(_nextRoom?.tooltips?.GetNextTooltip());

    public void HideLoadingScreenAndTooltip()
    {
        HideTooltip();
        GameObject.IsActiveSelf = false;
        SetChildGraphicsAlpha(0);
    }

    /// <summary>Hides the picture, and lets go of all pictures that were loaded for the next room.</summary>
    public void HideTooltip()
    {
        Display(null);
        _nextRoom?.tooltips?.UnloadAllSprites();
    }

    public void SetChildGraphicsAlpha(float value)
    {
        foreach (Graphic graphic in _graphics) graphic.Color = graphic.Color with { A = value };
    }

    private void Display(Sprite? tooltip)
    {
        if (_tooltipImage == null) return;
        _tooltipImage.Sprite = tooltip;
        tooltipsGameObject.IsActiveSelf = tooltip != null;
    }
}
