using System.Globalization;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A shop that has something else to sell each day: looks for the furniture, and toys. The child signs a cheque, and a truck
/// brings what was bought. It sells only while a certain other app of the family is installed.
/// </summary>
[Saved]
public partial class DailySkinChanger : SkinBuyHandler
{
    public const string PRICE_TAG_TRANFORM_NAME = "pricetag";
    public const string IMAGES_ICON_NAME = "icon";
    public const string PLAYER_PREFS_DELIVERED_KEY = "Skin_delivered";
    public const string PLAYER_PREFS_SKIN_BOUGHT_KEY = "Skin_bought";
    public const string PLAYER_PREFS_SKIN_YEAR_KEY = "Skindata_year";
    public const string PLAYER_PREFS_SKIN_DAYS_KEY = "Skindata_days";

    private const int NOTHING = -1;
    private const int NEVER_LAID_OUT = -1;

    public Transform[] sets = []; // below one parent
    public DailySkinSet[] skins = []; // the goods of all sets
    public Text? priceText; // if there is none, it is found on the cheque, as is the picture
    public Image? iconImage;
    // Only the save format asks for them.
    public Sprite? buySprite;
    public Sprite? soldSprite;
    // Only the save format asks for them.
    public string deliveredText = "";
    public string soldOutText = "";
    // Without it all is sold out; only the save format asks for the second.
    public string androidBundle = "";
    public string iosBundle = "";
    public DynamicGetReference? chequeObject;
    public int overideSet = NOTHING; // shown on every day, if there is one
    public KeyTag? nodropKeytag; // on what goes away with its set
    public int currentSetIndex = NEVER_LAID_OUT;
    // Only the save format asks for them.
    public int year;
    public int day;

    private Transform? _checkCanvas;
    private CheckSignature? _signature;
    private int _buyingItem = NOTHING;
    private SaveManager? _saveManager2;
    private ManagerRunner? _managerRunner;
    private DraggableBuyHandler? _draggableBuyHandler;

    protected override void Start()
    {
        _managerRunner = ManagerRunner.FindManagerRunner();
        _saveManager2 = _managerRunner?.GetManager<SaveManager>();
        _draggableBuyHandler = GetComponent<DraggableBuyHandler>();
        if (chequeObject?.GetObject() is Component cheque) SetUpCheque(cheque);

        int before = currentSetIndex;
        currentSetIndex = Time.LocalNow.DayOfYear % Math.Max(sets.Length, 1);
        bool isInstalled = IsAppInstalled();
        Debug.Log($"{isInstalled}IS APP INSTALLED ?");
        for (int i = 0; i < skins.Length; i++) SetUpItem(i, isInstalled);

        // What the child has put there stays as it is until there is something else to be seen.
        if (before == NEVER_LAID_OUT || (before != currentSetIndex && overideSet < 0)) LayOutSet();
    }

    protected override void WhenDestroyed() => _signature?.OnFinished -= SignatureDrawer_OnFinished;

    /// <summary>Opens the cheque for what that button sells.</summary>
    public void BuyItem(Transform button)
    {
        int index = Array.FindIndex(skins, skin => skin.buybutton.OrNone()?.Transform == button);
        if (index < 0 || skins[index] is { isBought: true } or { isDelivered: true } || skins[index].item == null) return;
        if (_checkCanvas == null)
        {
            Debug.LogFramework($"{GetType().Name} No canvas for ");
            return;
        }
        _buyingItem = index;
        _checkCanvas.GameObject.IsActiveSelf = true;
        _signature?.CleanBoard(countdown: true);
        (priceText.OrNone() ?? _checkCanvas.GetComponentBelow<Text>())?.Value =
            skins[index].price.ToString(CultureInfo.InvariantCulture);
        (iconImage.OrNone() ?? _checkCanvas.GetComponentsBelow<Image>().Find(image => image.Name.Contains(IMAGES_ICON_NAME)))
            ?.Sprite = skins[index].icon;
    }

    /// <summary>It is paid for.</summary>
    public void BuyItem(int index)
    {
        _checkCanvas?.GameObject.IsActiveSelf = false;
        ref DailySkinSet skin = ref skins[index];
        if (skin.isDraggable ? skin.keyTag == null : string.IsNullOrEmpty(skin.roomname) || skin.skintag == null)
        {
            string kind = skin.isDraggable ? "draggable" : "normal";
            Debug.LogFramework($"{GetType().Name} Error when buying {kind} skin, missing skintag or roomname {skin}");
            return;
        }
        skin.isBought = true;
        Preferences.SetInt(PLAYER_PREFS_SKIN_BOUGHT_KEY + index, 1);
        if (skin.isDraggable) _draggableBuyHandler?.UnlockItem(TagOf(skin), skin.roomname, autosave: true);
        else UnlockItem(skin.skintag!, skin.roomname, autosave: true);
        SetUpItem(index, isInstalled: true);
        _buyingItem = NOTHING;
    }

    public void SignatureDrawer_OnFinished()
    {
        _checkCanvas?.GameObject.IsActiveSelf = false;
        if (_buyingItem != NOTHING) BuyItem(_buyingItem);
    }

    public bool IsAppInstalled() => ApplicationHandler.IsAppInstalled(androidBundle);

    /// <summary>For tools: nothing here reads them.</summary>
    public void SetPlayerPrefs(int year, int dayOfYear)
    {
        Preferences.SetInt(PLAYER_PREFS_SKIN_YEAR_KEY, year);
        Preferences.SetInt(PLAYER_PREFS_SKIN_DAYS_KEY, dayOfYear);
    }

    private void SetUpCheque(Component cheque)
    {
        _checkCanvas = cheque.GetComponentBelow<Canvas>(includeInactive: true)?.Transform;
        if (_checkCanvas == null) return;
        _checkCanvas.GameObject.IsActiveSelf = false;
        _signature = _checkCanvas.GetComponentBelow<CheckSignature>(includeInactive: true);
        _signature?.OnFinished += SignatureDrawer_OnFinished;
    }

    private KeyTag TagOf(in DailySkinSet skin) => skin.item.OrNone()?.GetComponent<Draggable>()?.keyTag ?? skin.keyTag!;
}
