using Framework.Extensions;

namespace Framework.Custom;

/// <summary>The base of ice machines. They have a place for a cone, and a window that shows the chosen flavour.</summary>
public abstract class FlavourMachine : Prop
{
    public List<IconColor> iconColors = []; // the flavours
    public SpriteRenderer iconSpriteRenderer = null!; // the window
    public Socket coneSocket = null!;

    private int currentIndex; // of the chosen flavour

    /// <summary>The colour of the chosen flavour.</summary>
    protected Color Flavour => iconColors[currentIndex].icecreamColor;

    /// <summary>The cone in the machine, or any other food that was put there.</summary>
    protected FoodItem? Cone => coneSocket.GetComponentBelow<FoodItem>();

    // The index is not saved, but the picture in the window is.
    protected override void Start()
    {
        currentIndex = Math.Max(iconColors.FindIndex(flavour => flavour.iconSprite == iconSpriteRenderer.Sprite), 0);
        ShowFlavour();
    }

    public void ChangeIconRight() => ChangeFlavour(1);

    public void ChangeIconLeft() => ChangeFlavour(-1);

    /// <summary>Gives the machine's particles the colour of the chosen flavour.</summary>
    public void SetParticleColor() => GetComponentBelow<ParticleSystemEntity>(includeInactive: true)?.ChangeColorRecursive(Flavour);

    /// <param name="step">1 for the next flavour, -1 for the one before. After the last comes the first.</param>
    private void ChangeFlavour(int step)
    {
        if (!iconSpriteRenderer.GameObject.IsActiveInHierarchy) return;
        currentIndex = (currentIndex + iconColors.Count + step) % iconColors.Count;
        ShowFlavour();
    }

    private void ShowFlavour() => iconSpriteRenderer.Sprite = iconColors[currentIndex].iconSprite;

    /// <summary>A flavour: the colour of its ice, and its picture in the window.</summary>
    public sealed class IconColor
    {
        public Color icecreamColor;
        public Sprite iconSprite = null!;
    }
}
