using Framework.Extensions;

namespace Framework.Custom;

// This part of the cauldron is about the pictures that float above it: the ingredients on the open page of the recipe book that are still
// missing.
public partial class CorvelleSecondCauldron
{
    private const float FLOATING_HEIGHT = 0.3f; // units from the lowest to the highest point

    // How fast the pictures move: in a second, they cover this share of their way up or down.
    private const float MIN_SPEED = 0.3f;
    private const float MAX_SPEED = 0.5f;

    private readonly List<Routine?> _floating = []; // one for each picture that floats
    private Vector3[] _restingPositions = []; // the lowest point of each picture in floatingIngredients; set in Start

    /// <summary>Shows all ingredients of the open page. There must be at least as many pictures as ingredients.</summary>
    private void ShowIngredients(string bookName)
    {
        if (FindRecipes(bookName) is not { } book) return;
        List<CauldronIngredientAccepted> ingredients = book.GetIngredientList(pageNumber);
        foreach ((int i, SpriteRenderer picture) in floatingIngredients.Index())
        {
            picture.Sprite = i < ingredients.Count ? FindPicture(ingredients[i].ingr) : null;
            picture.GetComponentBelow<ParticleSystemEntity>()?.Play();
        }
    }

    /// <summary>Removes the picture of an ingredient that is in the cauldron now.</summary>
    private void HideFloatingIngredient(Sprite ingredient)
    {
        foreach (SpriteRenderer picture in floatingIngredients)
        {
            if (picture.Sprite != ingredient) continue;
            picture.Sprite = null;
            picture.GetComponentBelow<ParticleSystemEntity>()?.Stop();
        }
    }

    /// <summary>Shows the pictures, and lets them float until <see cref="StopFloatingAnimation"/> is called.</summary>
    private void StartFloatingAnimation()
    {
        foreach (SpriteRenderer picture in floatingIngredients)
        {
            picture.GameObject.IsActiveSelf = true;
            if (picture.Sprite == null) picture.GetComponentBelow<ParticleSystemEntity>()?.Stop();
            _floating.Add(StartRoutine(IE_Float(picture.Transform)));
        }
    }

    private void StopFloatingAnimation()
    {
        foreach (Routine? floating in _floating) StopRoutine(floating);
        _floating.Clear();
        ResetPositions();
    }

    private static IEnumerator IE_Float(Transform picture)
    {
        float speed = Chance.Range(MIN_SPEED, MAX_SPEED);
        Vector3 from = picture.LocalPosition;
        Vector3 to = from + new Vector3(0, FLOATING_HEIGHT, 0);
        while (true)
        {
            float progress = 0;
            while (progress < 1)
            {
                progress += Time.Delta * speed;
                picture.LocalPosition = Maths.Lerp(from, to, Math.Clamp(progress, 0, 1));
                yield return Wait.NextFrame;
            }
            (from, to) = (to, from); // back down or up
            yield return Wait.NextFrame;
        }
    }

    private void ResetPositions()
    {
        foreach ((int i, SpriteRenderer picture) in floatingIngredients.Index()) picture.Transform.LocalPosition = _restingPositions[i];
    }

    /// <summary>Hides all pictures, with their rings and sparkles.</summary>
    private void HideFloatingIngredients()
    {
        foreach (SpriteRenderer picture in floatingIngredients) picture.GameObject.IsActiveSelf = false;
    }
}
