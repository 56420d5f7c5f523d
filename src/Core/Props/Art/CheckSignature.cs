using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A cheque that fills the screen, for a finger to sign. Some seconds after the last stroke it is finished.</summary>
[Saved]
public class CheckSignature : RawImageDrawer
{
    // Of a line, in the units of the pad.
    private const float SHORTEST = 0.01f;
    private const float HEARD = 0.02f;
    private const float GIVES_UP_AFTER = 10; // seconds

    public bool canDraw;
    public float penWidth = 0.01f;
    public Color penColor;
    public float delay = 4; // seconds after the last stroke
    public bool hideAtStart = true;
    public ActionAudioControl? drawSound;

    private Vector2 _oldPos;
    private Vector2 _newPos;

    public event Action? OnFinished;

    protected override void Start()
    {
        // A picture made by code is never saved, so the paper that gives the size goes into the file in its place.
        Texture? paper = raw.Texture.OrNone();
        BeforeSave(() => SetRawTexture(paper));
        texture = paper is null ? new RenderTexture() : new RenderTexture(paper.Width, paper.Height, depth: 16);
        texture.Name = "signature";
        texture.HideFlags = NEVER_SAVE;
        canDraw = false;
        width = raw.RectTransform.Rect.Width;
        height = raw.RectTransform.Rect.Height;
        base.Start();

        CleanBoard(countdown: false);
        WhenGone(() => CancelCalls(nameof(Finished)));
        if (hideAtStart) GameObject.IsActiveSelf = false;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        OpenViews.Add(this, PutAway);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        OpenViews.Remove(this);
    }

    protected override void Update(float seconds)
    {
        if (raw == null) return;
        if (raw.Texture != texture) SetRawTexture(texture); // the game was saved, and goes on
        if (Input.PointerWentDown)
        {
            _oldPos = GetScreenToViewPosition(Input.PointerPosition);
            canDraw = true;
            CancelCalls(nameof(Finished));
        }
        if (canDraw) Sign();
        if (!Input.PointerWentUp) return;

        LiftPen();
        CallLater(nameof(Finished), delay);
    }

    /// <param name="countdown">It is finished after ten seconds, even if nobody signs.</param>
    public void CleanBoard(bool countdown)
    {
        if (countdown)
        {
            CancelCalls();
            CallLater(nameof(Finished), GIVES_UP_AFTER);
        }
        ResetRendererAndGL(Color.Clear);
    }

    public void Finished() => OnFinished?.Invoke();

    public Vector2 GetScreenToViewPosition(Vector2 screenPosition)
    {
        Vector3 share = Camera.Main?.ScreenToViewport(screenPosition.WithZ(-10)) ?? default;
        return share.XY() * new Vector2(width, height);
    }

    // Nothing is signed.
    private void PutAway()
    {
        LiftPen();
        Canvas.Above(Transform)?.GameObject.IsActiveSelf = false;
    }

    private void LiftPen()
    {
        drawSound?.Revert();
        canDraw = false;
        CancelCalls(nameof(Finished));
    }

    private void Sign()
    {
        _newPos = GetScreenToViewPosition(Input.PointerPosition);
        float length = Vector2.Distance(_oldPos, _newPos);
        if (length <= SHORTEST) return;
        SetupGraphicsAndDrawLine(_oldPos, _newPos, penWidth, penColor, smooth: true);
        if (length > HEARD && drawSound is { isOn: false }) drawSound.Execute();
        _oldPos = _newPos;
    }
}
