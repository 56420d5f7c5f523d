using System.Globalization;
using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A till. Whatever is for sale and is drawn over its plate beeps, is seen on the screen with its price, and is paid for.
/// </summary>
[Saved]
public class CashRegister : Prop
{
    private const float RESTS_AFTER = 3; // seconds
    private const float SAME_AGAIN_AFTER = 1.5f; // seconds
    private const float PRICE = 5; // dollars for a unit of half the thing's height

    public Transform screens = null!; // its children: the one at rest, and the one that shows what is sold
    public Zone? zone;
    public KeyTag keyTag = null!; // on all that can be bought
    public Transform transformParent = null!;
    // The room for the picture, in units.
    public float width = 0.45f;
    public float height = 0.37f;
    public CrossSceneReference priceTextGUID = null!;
    public SimpleSpawner spawner = null!;
    public GameObject keyboardLightGo = null!;
    public GameObject drawerGo = null!;
    public ActionAudioControl beepSound = null!;
    public ActionAudioControl drawerSound = null!;
    public FlatLightReceiver lightReceiver = null!;
    public ParticleSystemEntity psEntity = null!;
    [Saved] private GameObject? newGo; // the picture of what was sold last

    private static readonly NumberFormatInfo culture = new() { CurrencySymbol = "$" }; // the same in every language

    // The last that came, and the last that was sold.
    private Draggable? draggable;
    private Draggable? oldDraggable;
    private TextMesh? priceText;

    private bool IsSelling => screens.GetChild(1).GameObject.IsActiveSelf;

    protected override void Start()
    {
        WhenEntered(zone, DraggableEnter);
        priceText = priceTextGUID.GameObject?.GetComponent<TextMesh>();
        ReturnToNormal(); // the child may have left in the middle of a sale
    }

    public void ReturnToNormal()
    {
        ToggleScreen(false);
        drawerGo.IsActiveSelf = keyboardLightGo.IsActiveSelf = false;
        priceText?.GameObject.IsActiveSelf = false;
    }

    /// <summary>The thing that was sold last can be sold once more.</summary>
    public void CanCheckAgain()
    {
        if (oldDraggable == draggable) oldDraggable = null;
    }

    private void DraggableEnter(Draggable item)
    {
        draggable = item;
        if (!item.IsFrom(keyTag)) return;
        if (item == oldDraggable)
        {
            CallLater(nameof(CanCheckAgain), SAME_AGAIN_AFTER);
            return;
        }

        CancelCalls();
        beepSound.Execute();
        psEntity.Stop();
        psEntity.Play();
        ScaleGoToFit(item);
        SetPrice(item);
        Sell(item);
        CallLater(nameof(ReturnToNormal), RESTS_AFTER);
        oldDraggable = item;
    }

    private void Sell(Draggable item)
    {
        item.Pay();
        if (!IsSelling) drawerSound.Execute();
        ToggleScreen(true);
        drawerGo.IsActiveSelf = keyboardLightGo.IsActiveSelf = true;
        spawner.SpawnItem();
    }

    private void SetPrice(Draggable item)
    {
        if (priceText is null) return;
        float price = item.draggableCollider.Bounds.Size.Y / 2 * PRICE;
        priceText.Text = price.ToString("C", culture);
        priceText.GameObject.IsActiveSelf = true;
    }

    private void ToggleScreen(bool isSelling)
    {
        screens.GetChild(0).GameObject.IsActiveSelf = !isSelling;
        screens.GetChild(1).GameObject.IsActiveSelf = isSelling;
    }

    private void ScaleGoToFit(Draggable item)
    {
        if (newGo != null) lightReceiver.RemoveTargets([.. RenderersOf(newGo)], suppressErrors: true);
        DestroyNow(newGo);

        GameObject picture = item.Transform.GetChild(0).GameObject;
        newGo = CopyPictures(picture);
        LightAs(newGo, picture, item.GetComponent<FlatLightReceiver>());
        if (item.draggableCollider is not BoxCollider2D box) return;

        Transform copy = newGo.Transform;
        copy.LocalRotation = Quaternion.Identity;
        copy.LocalScale *= CalculateScale(box.Size.X, box.Size.Y);
        copy.LocalPosition = (-box.Offset * copy.LocalScale.XY()).WithZ(0);
    }

    private float CalculateScale(float colliderWidth, float colliderHeight) =>
        colliderWidth > colliderHeight ? width / colliderWidth : height / colliderHeight;

    // Asleep, so that nothing of the thing's own life begins on the screen.
    private GameObject CopyPictures(GameObject picture)
    {
        transformParent.GameObject.IsActiveSelf = false;
        GameObject copy = Clone(picture, transformParent);
        foreach (Component part in copy.GetComponentsBelow<Component>(includeInactive: true))
        {
            if (part is not SpriteRenderer && part is not Engine.Transform) DestroyNow(part);
        }
        transformParent.GameObject.IsActiveSelf = true;
        return copy;
    }

    // Coloured things are white pictures with a colour of their own, which only their own light knows.
    private void LightAs(GameObject copy, GameObject picture, FlatLightReceiver? ownLight)
    {
        List<SpriteRenderer> copies = RenderersOf(copy);
        List<SpriteRenderer> originals = RenderersOf(picture);
        for (int i = 0; i < copies.Count; i++)
        {
            bool isKnown = ownLight?.IsControllingRenderer(originals[i]) == true;
            lightReceiver.AddTarget(copies[i], isKnown ? ownLight!.GetOriginalColor(originals[i]) : Color.White);
        }
        lightReceiver.Refresh();
    }

    private static List<SpriteRenderer> RenderersOf(GameObject picture) =>
        picture.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
}
