namespace Framework.Core;

/// <summary>A thing that can wear other looks. The shared save knows it by its object's name, which must be unique.</summary>
[Saved]
public class Skin : Behaviour
{
    public SkinTag[] skinTags = []; // all that it can wear
    public SpriteRenderer?[] spriteRenderers = [];
    public SpriteRenderer skinReceivedIcon = null!; // opens the chooser; its children: the plain mark, then that of a new skin
    public int defaultSkins = 1; // so many of the first it owns from the start
    public FrameworkEvent? SkinReceived = new();
    public FrameworkEvent? SkinChanged = new();

    [Saved] private SkinTag[] _skinsReceived = [];
    private int _currentIndex;
    private SkinsManager? _skinsManager;
    private Clickable? _icon;

    public event Action? OnSkinReceived;
    public event Action? OnSkinChanged;

    public int ReceivedSkinsCount => _skinsReceived.Length;

    /// <summary>Of the look that it wears, among those it has received.</summary>
    public int CurrentIndex => _currentIndex;

    internal static List<Skin> AllInCurrentRoom() => ManagerRunner.Find<RoomManager>()?.CurrentRoom is { IsLoaded: true } room
        ? room.SaveScene.GetComponents<Skin>(includeInactive: true)
        : [];

    protected override void WhenCreated()
    {
        skinTags = skinTags ?? [];
        spriteRenderers = spriteRenderers ?? [];
        _skinsReceived = Array.FindAll(_skinsReceived ?? [], tag => tag != null);
    }

    protected override void Start()
    {
        if (ManagerRunner.FindManagerRunner(GameObject.Scene) is not { } runner)
        {
            Debug.LogWarning($"{GetType().Name} null manager runner. Find a framework dev! ", this);
            return;
        }
        _skinsManager = runner.GetManager<SkinsManager>();
        if (_skinsManager?.data == null) return;

        ReceiveOwnedSkins(_skinsManager);
        if (_skinsReceived.Length < defaultSkins) AddDefaultSkins();
        _icon = skinReceivedIcon.OrNone()?.GetComponent<Clickable>();
        _icon?.onPointerTap += SkinIcon_onPointerTap;
        Show();
    }

    protected override void WhenDestroyed() => _icon?.onPointerTap -= SkinIcon_onPointerTap;

    /// <summary>Whether it was new to this thing, and one that it can wear.</summary>
    public bool AddSkin(SkinTag? skintag, bool save)
    {
        if (skintag == null || !HasTag(skintag) || Received(skintag)) return false;
        EventPair.Raise(OnSkinReceived, SkinReceived);
        _skinsReceived = [.. _skinsReceived, skintag];
        if (save) _skinsManager?.SaveSkin(Name, _skinsReceived, _currentIndex);
        if (_skinsReceived.Length > 1) _skinsManager?.AddAndSaveLastReceivedSkin(skintag);
        return true;
    }

    public void AddDefaultSkins()
    {
        if (skinTags.Length == 0)
        {
            Debug.LogWarning($"{GetType().Name} No default skin(s) for {Name} "
                + "Make sure the first skin tag is set and the skin manager is setup properly!", this);
        }
        foreach (SkinTag tag in skinTags.Take(defaultSkins)) AddSkin(tag, save: true);
    }

    public void Show(SkinTag skinTag) => Show(Array.FindIndex(_skinsReceived, tag => tag == skinTag));

    public void Show(int index)
    {
        _currentIndex = index;
        if (index >= 0) Show();
    }

    public void Show()
    {
        if (_skinsReceived.Length == 0 || _skinsManager == null) return;
        if (_currentIndex < 0 || _currentIndex >= _skinsReceived.Length) _currentIndex = 0;

        Sprite?[] sprites = _skinsManager.data.GetSprites(_skinsReceived[_currentIndex]);
        for (int i = 0; i < Math.Min(sprites.Length, spriteRenderers.Length); i++) Wear(sprites[i], i);
        _skinsManager.SaveSkinSelectedIndex(Name, _currentIndex);
    }

    /// <summary>Shows or hides the icon, and gives whether it shows: it does only where there is a choice.</summary>
    public bool SetActive(bool active)
    {
        if (skinReceivedIcon == null || (active && _skinsReceived.Length < 2)) return false;
        skinReceivedIcon.GameObject.IsActiveSelf = active;
        return active;
    }

    public void EnableReceivedIcon() => skinReceivedIcon.GameObject.IsActiveSelf = true;

    public bool HasTag(SkinTag skinTag) => Array.Exists(skinTags, tag => tag == skinTag);

    public bool HasTag(string skinTag) => Array.Exists(skinTags, tag => tag?.Name == skinTag);

    public bool Received(SkinTag skinTag) => Array.Exists(_skinsReceived, tag => tag == skinTag);

    public void SkinIcon_onPointerTap(UpInputData inputData)
    {
        if (_skinsManager?.IsChoosingFor(this) == true) _skinsManager.HideController();
        else _skinsManager?.ShowController(this, Transform.PositionXY, _skinsReceived);
    }

    // Written once, at the end: a game that stops half way must not have forgotten the rest.
    private void ReceiveOwnedSkins(SkinsManager skins)
    {
        int before = _skinsReceived.Length;
        _currentIndex = skins.GetSkinSelectedIndex(Name);
        foreach (string owned in skins.GetOwnedSkinTags(Name)) AddSkin(skins.data.GetSkinByTag(owned)?.skinTag, save: false);
        if (_skinsReceived.Length > before) skins.SaveSkin(Name, _skinsReceived, _currentIndex);
    }

    private void Wear(Sprite? sprite, int index)
    {
        if (spriteRenderers[index].OrNone() is not { } renderer)
        {
            Warn($"skin not setup properly: missing sprite @{index}");
            return;
        }
        if (sprite != null) EventPair.Raise(OnSkinChanged, SkinChanged);
        else Warn($"skin not setup properly in skins manager: missing skin sprite @{index}");
        renderer.Sprite = sprite;
    }

    private void Warn(string fault) => Debug.LogWarning($"{GetType().Name}{Name} {fault}", this);
}
