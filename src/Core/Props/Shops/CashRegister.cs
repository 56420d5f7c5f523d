using System.Globalization;
using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A till with a scanner. When goods are carried over the scanner, it beeps, the goods count as paid, and the till's screen shows their
/// picture and a price. Then the till opens its drawer and prints a receipt.
/// </summary>
[Saved]
public class CashRegister : Prop
{
    private const float REST_DELAY = 3; // seconds from a sale until the till is at rest again
    private const float DOLLARS_PER_UNIT = 2.5f; // of the thing's height

    // The thing that was sold last isn't sold once more when it is carried over the scanner a second time. But so many seconds after the
    // second time, it can be sold again (CanCheckAgain).
    private const float SECONDS_UNTIL_SAME_AGAIN = 1.5f;

    public Transform screens = null!; // the first child is the screen at rest, and the second one shows the sold thing
    public Zone? zone; // above the scanner
    public KeyTag keyTag = null!; // all goods have this tag
    public Transform transformParent = null!; // the parent of the sold thing's picture
    public float width = 0.45f; // units: the space for the picture
    public float height = 0.37f; // units: the space for the picture
    public CrossSceneReference priceTextGUID = null!;
    public SimpleSpawner spawner = null!; // prints receipts
    public GameObject keyboardLightGo = null!;
    public GameObject drawerGo = null!; // the open drawer
    public ActionAudioControl beepSound = null!;
    public ActionAudioControl drawerSound = null!;
    public FlatLightReceiver lightReceiver = null!; // lights the picture of the sold thing
    public ParticleSystemEntity psEntity = null!; // sparkles above the scanner
    [Saved] private GameObject? newGo; // the picture of the thing that was sold last

    private static readonly NumberFormatInfo _priceFormat = new() { CurrencySymbol = "$" }; // the same in every language

    private Draggable? _lastScanned; // also things that are not for sale
    private Draggable? _lastSold; // null once the same thing can be sold again
    private TextMesh? _priceText;

    private GameObject RestingScreen => screens.GetChild(0).GameObject;

    private GameObject SellingScreen => screens.GetChild(1).GameObject;

    protected override void Start()
    {
        WhenEntered(zone, DraggableEnter);
        _priceText = priceTextGUID.GameObject?.GetComponent<TextMesh>();
        ReturnToNormal(); // the child may have left in the middle of a sale
    }

    /// <summary>Shuts the drawer, and shows the screen at rest.</summary>
    public void ReturnToNormal()
    {
        ShowScreen(isSelling: false);
        drawerGo.IsActiveSelf = false;
        keyboardLightGo.IsActiveSelf = false;
        _priceText?.GameObject.IsActiveSelf = false;
    }

    /// <summary>Lets the thing that was sold last be sold once more, unless another thing has been scanned since.</summary>
    public void CanCheckAgain()
    {
        if (_lastSold == _lastScanned) _lastSold = null;
    }

    private void DraggableEnter(Draggable item)
    {
        _lastScanned = item;
        if (!item.IsFrom(keyTag)) return;
        if (item == _lastSold)
        {
            CallLater(nameof(CanCheckAgain), SECONDS_UNTIL_SAME_AGAIN);
            return;
        }

        CancelCalls(); // the till must not come to rest in the middle of this sale, and CanCheckAgain is about the sale before
        beepSound.Execute();
        psEntity.Stop();
        psEntity.Play();
        ShowPicture(item);
        ShowPrice(item);
        Sell(item);
        CallLater(nameof(ReturnToNormal), REST_DELAY);
        _lastSold = item;
    }

    private void Sell(Draggable item)
    {
        item.Pay();
        bool isDrawerShut = !SellingScreen.IsActiveSelf;
        if (isDrawerShut) drawerSound.Execute();
        ShowScreen(isSelling: true);
        drawerGo.IsActiveSelf = true;
        keyboardLightGo.IsActiveSelf = true;
        spawner.SpawnItem();
    }

    private void ShowPrice(Draggable item)
    {
        if (_priceText is null) return;
        float price = item.draggableCollider.Bounds.Size.Y * DOLLARS_PER_UNIT;
        _priceText.Text = price.ToString("C", _priceFormat);
        _priceText.GameObject.IsActiveSelf = true;
    }

    private void ShowScreen(bool isSelling)
    {
        RestingScreen.IsActiveSelf = !isSelling;
        SellingScreen.IsActiveSelf = isSelling;
    }

    /// <summary>Replaces the picture on the screen by one of this thing.</summary>
    private void ShowPicture(Draggable item)
    {
        if (newGo != null) lightReceiver.RemoveTargets([.. RenderersOf(newGo)], supressErrors: true);
        DestroyNow(newGo);

        GameObject original = item.Transform.GetChild(0).GameObject; // a thing's first part holds its pictures
        newGo = CopyPictures(original);
        LightLike(original, newGo, item.GetComponent<FlatLightReceiver>());
        if (item.draggableCollider is BoxCollider2D box) FitOntoScreen(newGo.Transform, box);
    }

    /// <summary>
    /// Makes a picture as wide or as high as the space on the screen, whichever of the two it is more. Its pivot may be anywhere, but its
    /// box goes into the middle of the space.
    /// </summary>
    /// <param name="box">The box around the thing that is shown.</param>
    private void FitOntoScreen(Transform picture, BoxCollider2D box)
    {
        float scale = box.Size.X > box.Size.Y ? width / box.Size.X : height / box.Size.Y;
        picture.LocalRotation = Quaternion.Identity;
        picture.LocalScale *= scale;
        picture.LocalPosition = (-box.Offset * picture.LocalScale.XY()).WithZ(0);
    }

    /// <summary>Copies a thing's pictures without its other components.</summary>
    private GameObject CopyPictures(GameObject original)
    {
        // The parent is switched off meanwhile, so that none of the copied components starts.
        transformParent.GameObject.IsActiveSelf = false;
        GameObject copy = Clone(original, transformParent);
        foreach (Component part in copy.GetComponentsBelow<Component>(includeInactive: true))
        {
            if (part is not SpriteRenderer && part is not Engine.Transform) DestroyNow(part);
        }
        transformParent.GameObject.IsActiveSelf = true;
        return copy;
    }

    /// <summary>Lets the till's light shine on the copied pictures, in the colours that the originals have in full light.</summary>
    /// <param name="originalLight">
    /// Knows the colours of the originals. Their renderers don't, because they have the colour of the present light as well.
    /// </param>
    private void LightLike(GameObject original, GameObject copy, FlatLightReceiver? originalLight)
    {
        List<SpriteRenderer> copies = RenderersOf(copy);
        List<SpriteRenderer> originals = RenderersOf(original);
        for (int i = 0; i < copies.Count; i++)
        {
            bool hasKnownColor = originalLight?.IsControllingRenderer(originals[i]) == true;
            lightReceiver.AddTarget(copies[i], hasKnownColor ? originalLight!.GetOriginalColor(originals[i]) : Color.White);
        }
        lightReceiver.Refresh();
    }

    private static List<SpriteRenderer> RenderersOf(GameObject picture) =>
        picture.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
}
