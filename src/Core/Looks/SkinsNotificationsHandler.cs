namespace Framework.Core;

/// <summary>Tells the child of new looks: by a badge on the skins button, and by a mark on the icon of their wearer.</summary>
[NotSaved]
public class SkinsNotificationsHandler(RoomManager roomManager, DailyGiftManager dailyGiftManager)
{
    public const string NEW_SKINS_LIST = "skinnotification";
    public const string KEY_SKIN_MENUBUTTON = "skinmenubutton";
    public const string KEY_SKIN_RECEIVED = "skinreceived"; // of older versions
    public const string ANIMATION_NAME = "Skin New";

    private readonly RoomManager _roomManager = roomManager;
    private readonly DailyGiftManager _dailyGiftManager = dailyGiftManager;
    private readonly HashSet<string> _lastReceivedSkinTags = []; // all that were new in this run
    private Image? _newSkinNotification;
    private SkinsNotificationButtonInfo? _skinsNotificationButtonRefernce;

    public bool HasNewSkin => Preferences.Has(NEW_SKINS_LIST);

    public bool IsShowingSkinIcons => bool.TryParse(Preferences.GetText(KEY_SKIN_MENUBUTTON), out bool isShowing) && isShowing;

    private GameObject? Badge => GameObject.Of(_newSkinNotification);

    /// <summary>Makes the skins button, hidden for now.</summary>
    public Button? GetSkinsNotificationSetupButton(SkinsNotificationButtonInfo info)
    {
        _skinsNotificationButtonRefernce = info;
        if (_roomManager.GetManagerRunner().GetUIParent() is not { } parent) return null;
        if (info.menuButton == null)
        {
            Debug.LogError("Null Button prefab given for <b>SkinManagerData</b>!");
            return null;
        }

        Button button = Object.Clone(info.menuButton, parent);
        _skinsNotificationButtonRefernce = info with { button = button };
        button.Name = info.menuButton.Name;
        button.Transform.SiblingIndex = 0; // behind the popups
        button.Clicked.AddListener(() => SoundManager.GetSoundManager()?.Play(info.buttonSound));
        button.Transform.GetChild(0).GetRequiredComponent<Image>().Sprite = info.notificationSprite;
        SetupMenuButtonState(false);
        button.GameObject.IsActiveSelf = false;
        return button;
    }

    public void SetSkinsButtonNotificationImage(Image badge) => _newSkinNotification = badge;

    public void SetupMenuButtonState(bool showOnState)
    {
        if (_skinsNotificationButtonRefernce is { } info && info.button.OrNone()?.GetComponent<Image>() is { } image)
            image.Sprite = showOnState ? info.skinsAreVisibleSprite : info.skinsAreHiddenSprite;
        if (!HasNewSkin) DeactivateNewSkinNotification();
    }

    public void ActivateSkinsButton() => SetSkinsButton(active: true);

    public void DeactivateSkinsButton() => SetSkinsButton(active: false);

    public void ActivateNewSkinNotification() => Badge?.IsActiveSelf = true;

    public void DeactivateNewSkinNotification()
    {
        Badge?.IsActiveSelf = false;
        ResetNewSkins();
    }

    public void ActivateAndAnimateNewSkinNotification()
    {
        if (Badge?.GetComponent<Animator>() is not { } animator) return;
        ActivateSkinsButton();
        if (HasNewSkin) animator.Play(ANIMATION_NAME);
        else DeactivateNewSkinNotification();
    }

    /// <summary>Shows or hides the room's icons, after handing out the gifts that their wearers have missed.</summary>
    public void SetActiveSkinButtons(bool active, out bool atLeastOneActive)
    {
        atLeastOneActive = false;
        List<DailyGiftSkin> gifts = GetGiftSkins();
        foreach (Skin wearer in Skin.AllInCurrentRoom())
        {
            wearer.AddSkin(CheckIfSkinReceived(wearer, gifts), save: true);
            if (!wearer.SetActive(active)) continue;
            ShowMark(wearer);
            atLeastOneActive = true;
        }
    }

    /// <summary>The skins among the daily gifts so far that lie in this room.</summary>
    public List<DailyGiftSkin> GetGiftSkins()
    {
        List<DailyGiftSkin> skins = [];
        foreach (Gift? gift in _dailyGiftManager.data.OrNone()?.dailyGifts.Take(_dailyGiftManager.GiftIndex + 1) ?? [])
        {
            if (gift?.reference?.GameObject is not { } given) continue;
            DailyGiftBase? kind = given.GetComponent<DailyGiftBase>();
            if (kind is DailyGiftSkin skin) skins.Add(skin);
            else if (kind is null) Debug.LogWarning($"{GetType().Name} No {nameof(DailyGiftSkin)} found on {given}", given);
        }
        return skins;
    }

    /// <summary>The first of the gifts that it can wear.</summary>
    public SkinTag? CheckIfSkinReceived(Skin skin, List<DailyGiftSkin> gifts) =>
        gifts.Find(gift => skin.HasTag(gift.skinTag))?.skinTag;

    public string GetNewSkins() => Preferences.GetText(NEW_SKINS_LIST);

    public void SaveNewSkins(string[] skinTags)
    {
        SaveNewSkinsToDisk(skinTags);
        SaveNewSkinsInternal(skinTags);
    }

    public void ResetNewSkins() => Preferences.Delete(NEW_SKINS_LIST);

    public void SaveSkinButtonState(bool isShowing) => Preferences.SetText(KEY_SKIN_MENUBUTTON, isShowing.ToString());

    private void SaveNewSkinsToDisk(string[] skinTags)
    {
        if (skinTags.Length > 0) Preferences.SetText(NEW_SKINS_LIST, string.Join(SkinsManager.PREFS_SEPARATOR, skinTags));
        else ResetNewSkins();
    }

    private void SaveNewSkinsInternal(string[] skinTags) => _lastReceivedSkinTags.UnionWith(skinTags);

    private void SetSkinsButton(bool active)
    {
        if (Badge is { } badge) badge.Transform.Parent!.GameObject.IsActiveSelf = badge.IsActiveSelf = active;
    }

    private void ShowMark(Skin wearer)
    {
        IReadOnlyList<Transform> marks = wearer.skinReceivedIcon.Transform.Children;
        bool isNew = marks.Count > 1 && _lastReceivedSkinTags.Any(wearer.HasTag);
        marks.ElementAtOrDefault(0)?.GameObject.IsActiveSelf = !isNew;
        marks.ElementAtOrDefault(1)?.GameObject.IsActiveSelf = isNew;
    }
}
