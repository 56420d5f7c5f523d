using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

// What is in the drum is hidden, and seen as cloths of its colours.
public partial class WashingMachine
{
    /// <summary>The kind of a wiping cloth.</summary>
    public const string WIPING_CLOTH = "WiperTowel";

    /// <summary>The socket tag of what is washed besides that and clothes, whatever kind of thing it is for others.</summary>
    public const string WASHING = "WASHING";

    /// <summary>What a sponge, a bath and a wash say to whatever is dirty.</summary>
    public const string WASH = "wash";

    private SpriteRenderer[] _cloths = [];
    private Clickable _getClothesOut = null!;

    private Collider2D? Opening => socket.GetComponent<Collider2D>();

    /// <summary>Shows a cloth for each colour that is recorded.</summary>
    public void ShowClothSpritesFromMachine()
    {
        foreach (Color color in colorsClothesFromMachine) ShowCloth(color);
        CheckClothesOutClickable();
    }

    /// <summary>A finger gets the clothes out exactly while the door is open and there are any.</summary>
    public void CheckClothesOutClickable() => _getClothesOut.clickableCollider.IsEnabled = _door.isOn && socket.Count > 0;

    private void StartWithClothes(Transform cloths)
    {
        _cloths = [.. cloths.Children.Select(cloth => cloth.GetRequiredComponent<SpriteRenderer>())];
        _getClothesOut = Part<Clickable>(getClothesOutIndex);
        WhenPressed(_getClothesOut, TakeLastOut);
        WhenReceived(socket, Receive);
        WhenRemoved(socket, _ => Forget());
        TakesOnly(socket, IsWashable);
        WhenOffered(socket, item => SetPreview(item, false));
        WhenOfferEnds(socket, item => SetPreview(item, true));

        _door.OnAnimationExecute += Door_OnTurned;
        _door.OnAnimationRevert += Door_OnTurned;
        WhenGone(() => _door.OnAnimationExecute -= Door_OnTurned);
        WhenGone(() => _door.OnAnimationRevert -= Door_OnTurned);

        foreach (SpriteRenderer cloth in _cloths) cloth.GameObject.IsActiveSelf = false;
        colorsClothesFromMachine = [];
        foreach (SocketHandlerBase item in socket.Elements.ToArray()) Receive(item);
        Opening?.IsEnabled = _door.isOn;
        CheckClothesOutClickable();
    }

    private void Door_OnTurned(object sender, int index, int length)
    {
        if (_door.isOn) StopWashingClothesAnimation();
        Opening?.IsEnabled = _door.isOn;
        CheckClothesOutClickable();
    }

    private void Receive(SocketHandlerBase item)
    {
        socket.DeactivateAllElements();
        Color color = ColorOf(item);
        ShowCloth(color);
        colorsClothesFromMachine.Add(color);
        CheckClothesOutClickable();
    }

    private void Forget()
    {
        if (Array.FindLast(_cloths, IsShown) is { } cloth)
        {
            Tint(cloth, Color.White);
            cloth.GameObject.IsActiveSelf = false;
        }
        if (colorsClothesFromMachine.Count > 0) colorsClothesFromMachine.RemoveAt(colorsClothesFromMachine.Count - 1);
        CheckClothesOutClickable();
    }

    private void CleanClothes()
    {
        foreach (ActionReaction skin in socket.Elements.ToArray().SelectMany(item =>
            item.GetComponentsBelow<ActionReaction>(includeInactive: true))) skin.AnswerHidden(WASH);
    }

    private void TakeLastOut()
    {
        if (socket.Elements.LastOrDefault() is not { } item || !socket.TryToRemove(item, drop: true)) return;
        if (item.GetComponent(out Draggable? washing)) this.HandFingerOver(_getClothesOut, washing);
    }

    private void ShowCloth(Color color)
    {
        if (Array.Find(_cloths, cloth => !IsShown(cloth)) is not { } cloth) return;
        cloth.GameObject.IsActiveSelf = true;
        Tint(cloth, color);
    }

    private static bool IsShown(SpriteRenderer cloth) => cloth.GameObject.IsActiveSelf;

    private static void Tint(SpriteRenderer cloth, Color color)
    {
        ActionSpriteTint tint = cloth.GetRequiredComponent<ActionSpriteTint>();
        tint.SetExecuteColor(color);
        tint.Execute();
    }

    private static void SetPreview(SocketHandlerBase item, bool isEnabled) =>
        item.GetComponent<DraggablePreview>()?.IsEnabled = isEnabled;

    private static bool IsWashable(SocketHandlerBase item) =>
        item.GetComponent<Outfit>() is not null || item.GetComponent<Draggable>()?.keyTag?.Name == WIPING_CLOTH ||
        item.HasTag(WASHING, exactComparison: true) is not null;

    private static Color ColorOf(SocketHandlerBase item)
    {
        Outfit? outfit = item.GetComponent<Outfit>();
        Color dye = outfit?.folded is [var picture, ..]
            ? outfit.tintChannels.ElementAtOrDefault(picture.channel)
            : Array.Find(outfit?.tintChannels ?? [], HasHue);
        return dye == default ? DrawnColorOf(item) : dye;
    }

    // Red's own is 0, as that of grey.
    private static bool HasHue(Color color) => color.G != color.B || color.R < color.G;

    // Most of its picture has it, before the room's light falls on that.
    private static Color DrawnColorOf(SocketHandlerBase item)
    {
        FlatLightReceiver? look = item.GetComponentBelow<FlatLightReceiver>(includeInactive: true);
        if (look?.GetRendererInMyList(0)?.Sprite is not { } picture) return Color.White;
        var shades = picture.Texture.GetPixels().Where(pixel => pixel.A > 0).GroupBy(pixel => pixel);
        return look.GetOriginalColor(0) * (shades.MaxBy(shade => shade.Count())?.Key ?? Color.White);
    }
}
