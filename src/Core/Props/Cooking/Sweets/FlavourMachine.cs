using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A machine with a place for a cone, which makes ice of the flavour that its window shows.</summary>
public abstract class FlavourMachine : Prop
{
    public List<IconColor> iconColors = [];
    public SpriteRenderer iconSpriteRenderer = null!;
    public Socket coneSocket = null!;

    private int currentIndex;

    protected Color Flavour => iconColors[currentIndex].icecreamColor;

    /// <summary>The cone that stands there, or whatever else there is to eat.</summary>
    protected FoodItem? Cone => coneSocket.GetComponentBelow<FoodItem>();

    // The window comes back as it was left.
    protected override void Start()
    {
        currentIndex = Math.Max(iconColors.FindIndex(flavour => flavour.iconSprite == iconSpriteRenderer.Sprite), 0);
        ShowFlavour();
    }

    public void ChangeIconRight() => Step(1);

    public void ChangeIconLeft() => Step(iconColors.Count - 1);

    public void SetParticleColor() => GetComponentBelow<ParticleSystemEntity>(includeInactive: true)?.ChangeColorRecursive(Flavour);

    private void Step(int by)
    {
        if (!iconSpriteRenderer.GameObject.IsActiveInHierarchy) return;
        currentIndex = (currentIndex + by) % iconColors.Count;
        ShowFlavour();
    }

    private void ShowFlavour() => iconSpriteRenderer.Sprite = iconColors[currentIndex].iconSprite;

    public sealed class IconColor
    {
        public Color icecreamColor;
        public Sprite iconSprite = null!;
    }
}
