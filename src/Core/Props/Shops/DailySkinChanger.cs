using System.Globalization;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A shop that sells other wares each day: skins, which are new looks for furniture, and toys. When the child picks something, a cheque
/// opens. Once the child has signed it, a truck brings what was bought. The shop sells nothing unless a certain other app of the family is
/// installed.
/// </summary>
/// <remarks>
/// A purchase has three steps: <see cref="BuyItem(Transform)"/> opens the cheque, <see cref="SignatureDrawer_OnFinished"/> is called when
/// the child has signed, and <see cref="BuyItem(int)"/> completes the purchase. The base class notes which skins were bought, and a
/// component beside this one notes the toys. The file Goods lays out the set of the day.
/// </remarks>
[Saved]
public partial class DailySkinChanger : SkinBuyHandler
{
    public const string PRICE_TAG_TRANFORM_NAME = "pricetag";
    public const string IMAGES_ICON_NAME = "icon";

    // The preferences under these keys are for outside tools: the game never reads them. After each of the first two keys comes the index
    // of a ware. The other two are written only by SetPlayerPrefs, which nothing calls.
    public const string PLAYER_PREFS_DELIVERED_KEY = "Skin_delivered";
    public const string PLAYER_PREFS_SKIN_BOUGHT_KEY = "Skin_bought";
    public const string PLAYER_PREFS_SKIN_YEAR_KEY = "Skindata_year";
    public const string PLAYER_PREFS_SKIN_DAYS_KEY = "Skindata_days";

    private const int NOTHING = -1; // an index of no ware and no set
    private const int NEVER_LAID_OUT = -1;

    public Transform[] sets = []; // the wares of each day, below one parent
    public DailySkinSet[] skins = []; // the wares of all sets, toys as well
    public Text? priceText; // on the cheque; found by its type if it is not set
    public Image? iconImage; // on the cheque; found by its name if it is not set
    public Sprite? buySprite; // unused, but saved
    public Sprite? soldSprite; // unused, but saved
    public string deliveredText = ""; // unused, but saved
    public string soldOutText = ""; // unused, but saved
    public string androidBundle = ""; // the other app, without which everything is sold out
    public string iosBundle = ""; // unused, but saved
    public DynamicGetReference? chequeObject; // finds the cheque, which belongs to the scenery
    public int overideSet = NOTHING; // the index of a set that is shown on every day
    public KeyTag? nodropKeytag; // things with this tag don't fall to the floor when their set is put away
    public int currentSetIndex = NEVER_LAID_OUT; // the set of the day on which the child was here last, whatever overideSet says
    public int year; // unused, but saved
    public int day; // unused, but saved

    private Transform? _chequeCanvas;
    private CheckSignature? _signature;
    private int _chosenWare = NOTHING; // the index of the ware that the open cheque is for
    private SaveManager? _saveManager; // knows which toys were bought and delivered
    private DraggableBuyHandler? _toyPurchases; // notes when a toy is bought

    protected override void Start()
    {
        _saveManager = ManagerRunner.FindManagerRunner()?.GetManager<SaveManager>();
        _toyPurchases = GetComponent<DraggableBuyHandler>();
        if (chequeObject?.GetObject() is Component cheque) SetUpCheque(cheque);

        int previousSet = currentSetIndex;
        currentSetIndex = Time.LocalNow.DayOfYear % Math.Max(sets.Length, 1);
        bool isInstalled = IsAppInstalled();
        Debug.Log($"{isInstalled}IS APP INSTALLED ?");
        for (int i = 0; i < skins.Length; i++) UpdateTag(i, isInstalled);
        if (IsOtherSetDue(previousSet)) LayOutSet(); // if not, everything stays where the child has put it
    }

    protected override void WhenDestroyed() => _signature?.OnFinished -= SignatureDrawer_OnFinished;

    /// <summary>Begins a purchase: opens the cheque for the ware that a button belongs to, if it is still for sale.</summary>
    public void BuyItem(Transform button)
    {
        int index = Array.FindIndex(skins, ware => ware.buybutton.OrNone()?.Transform == button);
        if (index >= 0 && IsForSale(skins[index])) OpenCheque(index);
    }

    /// <summary>Completes a purchase: notes that a ware is paid for, and closes the cheque.</summary>
    /// <param name="index">The index of the ware in <see cref="skins"/>.</param>
    public void BuyItem(int index)
    {
        _chequeCanvas?.GameObject.IsActiveSelf = false;
        ref DailySkinSet ware = ref skins[index];
        if (!CanBeDelivered(ware))
        {
            string kind = ware.isDraggable ? "draggable" : "normal";
            Debug.LogFramework($"{GetType().Name} Error when buying {kind} skin, missing skintag or roomname {ware}");
            return;
        }
        ware.isBought = true;
        Preferences.SetInt(PLAYER_PREFS_SKIN_BOUGHT_KEY + index, 1);
        if (ware.isDraggable) _toyPurchases?.UnlockItem(TagOfToy(ware), ware.roomname, autosave: true);
        else UnlockItem(ware.skintag!, ware.roomname, autosave: true);
        UpdateTag(index, isInstalled: true);
        _chosenWare = NOTHING;
    }

    /// <summary>Closes the cheque, and buys what it is for.</summary>
    public void SignatureDrawer_OnFinished()
    {
        _chequeCanvas?.GameObject.IsActiveSelf = false;
        if (_chosenWare != NOTHING) BuyItem(_chosenWare);
    }

    public bool IsAppInstalled() => ApplicationHandler.IsAppInstalled(androidBundle);

    /// <summary>Stores a day in the preferences.</summary>
    public void SetPlayerPrefs(int year, int dayOfYear)
    {
        Preferences.SetInt(PLAYER_PREFS_SKIN_YEAR_KEY, year);
        Preferences.SetInt(PLAYER_PREFS_SKIN_DAYS_KEY, dayOfYear);
    }

    /// <summary>Whether another set has to be laid out than at the last visit.</summary>
    private bool IsOtherSetDue(int previousSet)
    {
        if (previousSet == NEVER_LAID_OUT) return true;
        bool isSameOnAllDays = overideSet >= 0;
        return !isSameOnAllDays && previousSet != currentSetIndex;
    }

    /// <summary>Whether content has set all that a truck needs to know about a ware.</summary>
    private static bool CanBeDelivered(in DailySkinSet ware)
    {
        if (ware.isDraggable) return ware.keyTag != null;
        return !string.IsNullOrEmpty(ware.roomname) && ware.skintag != null;
    }

    private static bool IsForSale(in DailySkinSet ware) => !ware.isBought && !ware.isDelivered && ware.item != null;

    private void SetUpCheque(Component cheque)
    {
        _chequeCanvas = cheque.GetComponentBelow<Canvas>(includeInactive: true)?.Transform;
        if (_chequeCanvas == null) return;
        _chequeCanvas.GameObject.IsActiveSelf = false;
        _signature = _chequeCanvas.GetComponentBelow<CheckSignature>(includeInactive: true);
        _signature?.OnFinished += SignatureDrawer_OnFinished;
    }

    /// <param name="index">The index of the ware in <see cref="skins"/>.</param>
    private void OpenCheque(int index)
    {
        if (_chequeCanvas == null)
        {
            Debug.LogFramework($"{GetType().Name} No canvas for ");
            return;
        }
        _chosenWare = index;
        _chequeCanvas.GameObject.IsActiveSelf = true;
        _signature?.CleanBoard(countdown: true);
        ShowOnCheque(_chequeCanvas, skins[index]);
    }

    private void ShowOnCheque(Transform canvas, in DailySkinSet ware)
    {
        Text? price = priceText.OrNone() ?? canvas.GetComponentBelow<Text>();
        price?.Value = ware.price.ToString(CultureInfo.InvariantCulture);
        Image? icon = iconImage.OrNone() ?? canvas.GetComponentsBelow<Image>().Find(image => image.Name.Contains(IMAGES_ICON_NAME));
        icon?.Sprite = ware.icon;
    }

    private KeyTag TagOfToy(in DailySkinSet ware) => ware.item.OrNone()?.GetComponent<Draggable>()?.keyTag ?? ware.keyTag!;
}
