namespace Framework.Extensions.Pets;

/// <summary>A rabbit. Unlike other pets, it can look angry. Content makes it do so while it is dirty.</summary>
[Saved]
public class PetRabbit : DefaultPet
{
    public SpriteRenderer eyesRenderer = null!;
    public SpriteRenderer eyeborwsRenderer = null!; // of the eyebrows; the name is saved, so it can't be corrected
    public Sprite defaultEyesSprite = null!;
    public Sprite angryEyesSprite = null!;
    public Sprite defaultMouthSprite = null!;
    public Sprite angryMouthSprite = null!;
    public Sprite defaultEyebrowSprite = null!;
    public Sprite angryEyebrowSprite = null!;

    public void SetToAngryVisualState()
    {
        ShowFace(angryEyesSprite, angryEyebrowSprite, angryMouthSprite);
        petBlinkBehaviour?.StopBlinking();
    }

    public void SetToDefaultVisualState()
    {
        ShowFace(defaultEyesSprite, defaultEyebrowSprite, defaultMouthSprite);
        petBlinkBehaviour?.StartBlinking();
    }

    private void ShowFace(Sprite eyes, Sprite eyebrows, Sprite closedMouth)
    {
        eyesRenderer.OrNone()?.Sprite = eyes;
        eyeborwsRenderer.OrNone()?.Sprite = eyebrows;

        // Content makes the closed mouth the first picture of the mouth. While the rabbit eats, this picture is hidden.
        SpriteRenderer? mouthRenderer = mouth.OrNone()?.GetComponentBelow<SpriteRenderer>(includeInactive: true);
        mouthRenderer?.Sprite = closedMouth;
    }
}
