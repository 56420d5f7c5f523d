namespace Framework.Core;

/// <summary>
/// Makes the skins button, and tells the child of new skins by a badge on it. The icon beside the furniture that has a new skin gets a
/// mark, too.
/// </summary>
[NotSaved]
public class SkinsNotificationsHandler(RoomManager roomManager, DailyGiftManager dailyGiftManager)
{
    // The keys of preferences.
    public const string NEW_SKINS_LIST = "skinnotification"; // the skins that the child hasn't seen yet
    public const string KEY_SKIN_MENUBUTTON = "skinmenubutton"; // whether the icons beside the furniture are shown
    public const string KEY_SKIN_RECEIVED = "skinreceived"; // only earlier versions wrote this; see SkinsManager.OldPreferences

    public const string ANIMATION_NAME = "Skin New"; // of the badge

    // The tags of all skins that were saved as new since the game started. Furniture that can have one of them has the mark for a new skin.
    // The badge soon goes, but the marks stay until the game ends.
    private readonly HashSet<string> _receivedThisRun = [];

    private Image? _newSkinNotification; // the badge, a child of the button
    private SkinsNotificationButtonInfo? _buttonInfo; // null before the button is made

    /// <summary>Whether there is a skin that the child hasn't seen yet.</summary>
    public bool HasNewSkin => Preferences.Has(NEW_SKINS_LIST);

    /// <summary>Whether the icons beside the furniture were shown when that was last saved.</summary>
    public bool IsShowingSkinIcons => bool.TryParse(Preferences.GetText(KEY_SKIN_MENUBUTTON), out bool isShowing) && isShowing;

    private GameObject? Badge => GameObject.Of(_newSkinNotification);

    /// <summary>Makes the skins button, hidden for now. Its first child is the badge.</summary>
    /// <returns>Null if the template or the place for the button is missing.</returns>
    public Button? GetSkinsNotificationSetupButton(SkinsNotificationButtonInfo info)
    {
        if (roomManager.GetManagerRunner().GetUIParent() is not { } parent) return null;
        if (info.menuButton == null)
        {
            Debug.LogError("Null Button prefab given for <b>SkinManagerData</b>!");
            return null;
        }

        Button button = Object.Clone(info.menuButton, parent);
        _buttonInfo = info with { button = button };
        button.Name = info.menuButton.Name;
        button.Transform.SiblingIndex = 0; // behind the popups
        button.Clicked.AddListener(() => SoundManager.GetSoundManager()?.Play(info.buttonSound));
        Image badge = button.Transform.GetChild(0).GetRequiredComponent<Image>();
        badge.Sprite = info.notificationSprite;
        SetSkinsButtonNotificationImage(badge);
        SetupMenuButtonState(false);
        button.GameObject.IsActiveSelf = false;
        return button;
    }

    public void SetSkinsButtonNotificationImage(Image badge) => _newSkinNotification = badge;

    /// <summary>Gives the button its picture, and hides its badge if there is no new skin.</summary>
    /// <param name="showOnState">Whether the button shows that the icons beside the furniture are visible.</param>
    public void SetupMenuButtonState(bool showOnState)
    {
        if (_buttonInfo is { } info && info.button.OrNone()?.GetComponent<Image>() is { } image)
            image.Sprite = showOnState ? info.skinsAreVisibleSprite : info.skinsAreHiddenSprite;
        if (!HasNewSkin) HideBadge();
    }

    /// <summary>
    /// Shows the button and its badge, even if there is no new skin. <see cref="SetupMenuButtonState"/> hides the badge again in that case.
    /// </summary>
    public void ActivateSkinsButton() => SetSkinsButton(active: true);

    /// <summary>Hides the button and its badge.</summary>
    public void DeactivateSkinsButton() => SetSkinsButton(active: false);

    /// <summary>Shows the badge. The game itself calls <see cref="ActivateAndAnimateNewSkinNotification"/> instead.</summary>
    public void ActivateNewSkinNotification() => Badge?.IsActiveSelf = true;

    /// <summary>Hides the badge. From now on, no skin counts as new.</summary>
    public void DeactivateNewSkinNotification()
    {
        HideBadge();
        ResetNewSkins();
    }

    /// <summary>Shows the button. If there is a new skin, its badge moves, and otherwise the badge is hidden.</summary>
    public void ActivateAndAnimateNewSkinNotification()
    {
        if (Badge?.GetComponent<Animator>() is not { } animator) return;
        ActivateSkinsButton();
        if (HasNewSkin) animator.Play(ANIMATION_NAME);
        else HideBadge();
    }

    /// <summary>
    /// Shows or hides the icons beside the furniture of the current room. Furniture that lacks the skin that was a daily gift for it gets
    /// that skin first, because only furniture with a choice of skins has an icon.
    /// </summary>
    /// <param name="atLeastOneActive">Whether any icon is shown now.</param>
    public void SetActiveSkinButtons(bool active, out bool atLeastOneActive)
    {
        atLeastOneActive = false;
        List<DailyGiftSkin> gifts = GetGiftSkins();
        foreach (Skin furniture in Skin.AllInCurrentRoom())
        {
            furniture.AddSkin(CheckIfSkinReceived(furniture, gifts), save: true);
            bool isIconShown = furniture.SetActive(active);
            if (!isIconShown) continue;
            ShowMark(furniture);
            atLeastOneActive = true;
        }
    }

    /// <summary>Finds the skins among the daily gifts that the child has received so far. Only gifts of the current room count.</summary>
    public List<DailyGiftSkin> GetGiftSkins()
    {
        List<DailyGiftSkin> skins = [];
        if (dailyGiftManager.data == null) return skins;
        int receivedCount = dailyGiftManager.GiftIndex + 1;
        foreach (Gift? received in dailyGiftManager.data.dailyGifts.Take(receivedCount))
        {
            if (received?.reference?.GameObject is not { } given) continue; // the gift belongs to another room
            DailyGiftBase? gift = given.GetComponent<DailyGiftBase>();
            if (gift is DailyGiftSkin skin) skins.Add(skin);
            else if (gift is null) Debug.LogWarning($"{GetType().Name} No {nameof(DailyGiftSkin)} found on {given}", given);
        }
        return skins;
    }

    /// <summary>Finds the first gift that is a skin for a piece of furniture.</summary>
    /// <returns>Null if there is no such gift.</returns>
    public SkinTag? CheckIfSkinReceived(Skin skin, List<DailyGiftSkin> gifts) =>
        gifts.Find(gift => skin.HasTag(gift.skinTag))?.skinTag;

    /// <summary>Returns the names of all skins that the child hasn't seen yet, with separators between them.</summary>
    public string GetNewSkins() => Preferences.GetText(NEW_SKINS_LIST);

    /// <param name="skinTags">The names of all skins that the child hasn't seen yet.</param>
    public void SaveNewSkins(string[] skinTags)
    {
        _receivedThisRun.UnionWith(skinTags);
        if (skinTags.Length > 0) Preferences.SetText(NEW_SKINS_LIST, string.Join(SkinsManager.PREFS_SEPARATOR, skinTags));
        else ResetNewSkins();
    }

    /// <summary>From now on, no skin counts as new.</summary>
    public void ResetNewSkins() => Preferences.Delete(NEW_SKINS_LIST);

    public void SaveSkinButtonState(bool isShowing) => Preferences.SetText(KEY_SKIN_MENUBUTTON, isShowing.ToString());

    private void HideBadge() => Badge?.IsActiveSelf = false;

    private void SetSkinsButton(bool active)
    {
        if (Badge is not { } badge) return;
        badge.IsActiveSelf = active;
        badge.Transform.Parent!.GameObject.IsActiveSelf = active; // the button
    }

    /// <summary>Shows on the icon of a piece of furniture whether it has a new skin.</summary>
    private void ShowMark(Skin furniture)
    {
        // An icon without a second child has no mark for new skins.
        IReadOnlyList<Transform> marks = furniture.skinReceivedIcon.Transform.Children;
        bool isNew = marks.Count > 1 && _receivedThisRun.Any(furniture.HasTag);
        Transform? usualMark = marks.ElementAtOrDefault(0);
        Transform? newMark = marks.ElementAtOrDefault(1);
        usualMark?.GameObject.IsActiveSelf = !isNew;
        newMark?.GameObject.IsActiveSelf = isNew;
    }
}
