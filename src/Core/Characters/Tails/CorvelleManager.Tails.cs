using Framework.Extensions;

namespace Framework.Custom;

// Chooses tails, and puts them on people. In given names and in the log, "tale" stands for "tail".
public partial class CorvelleManager
{
    /// <summary>Finds the tails for an age that nobody in the current room wears.</summary>
    public List<CharacterFishTail> GetUnusedTails(CharacterAge age)
    {
        if (corvelleManagerData == null) return [];
        HashSet<string> wornTails = [];
        if (_roomManager?.CurrentRoom is { } room)
        {
            foreach (CharacterController person in PeopleIn(room))
            {
                if (TailOf(person) is { } tail) wornTails.Add(tail.Name);
            }
        }
        return [.. corvelleManagerData.TailsFor(age).Where(tail => !wornTails.Contains(tail.Name))];
    }

    /// <summary>Finds the template of a tail by its name.</summary>
    /// <param name="randomIfNotFound">Whether any tail will do if there is none of that name.</param>
    public CharacterFishTail? GetFishTaleByName(CharacterAge age, string? name, bool randomIfNotFound)
    {
        CharacterFishTail[] tails = corvelleManagerData.OrNone()?.TailsFor(age) ?? [];
        return Array.Find(tails, tail => tail.Name == name) ?? (randomIfNotFound ? AnyOf(tails) : null);
    }

    /// <summary>Finds the template of a tail by its index among those for an age.</summary>
    /// <param name="randomIfNotFound">Whether any tail will do if there is none at that index.</param>
    public CharacterFishTail? GetFishTaleByIndex(CharacterAge age, int index, bool randomIfNotFound)
    {
        CharacterFishTail[] tails = corvelleManagerData.OrNone()?.TailsFor(age) ?? [];
        return tails.ElementAtOrDefault(index) ?? (randomIfNotFound ? AnyOf(tails) : null);
    }

    /// <summary>Gives somebody the tail that they wore last, or any if they never had one.</summary>
    public void EquipTail(CharacterController? character)
    {
        if (character != null) EquipTail(character, usedFishTails.GetValueOrDefault(character.Name));
    }

    /// <summary>Gives somebody the tail of a name, or any if there is none of that name.</summary>
    public void EquipTail(CharacterController character, string? name) =>
        EquipTail(character, GetFishTaleByName(character.age, name, randomIfNotFound: true));

    /// <summary>Gives somebody the tail at an index, or any if there is none at that index.</summary>
    public void EquipTail(CharacterController character, int index) =>
        EquipTail(character, GetFishTaleByIndex(character.age, index, randomIfNotFound: true));

    /// <summary>Puts a copy of a tail on somebody, in place of the tail that they wear.</summary>
    public void EquipTail(CharacterController character, CharacterFishTail? template)
    {
        if (template == null)
        {
            Debug.LogWarning($"{GetType().FullName} Could not equip null fish tale on {character.Name}", this);
            return;
        }
        TailOf(character)?.UnequipAndDestroy();
        CharacterFishTail tail = Clone(template, parent: character.Transform.GetChild(0));
        tail.GameObject.Name = template.Name;
        usedFishTails[character.Name] = template.Name;
        tail.Init(this, _roomManager, character);
        tail.EquipAndSetup(forced: false);
        if (!enableFishTails) tail.UnequipAndDestroy(); // only the choice of the tail is kept
        if (_savesEachChange) Save();
    }

    private static CharacterFishTail? AnyOf(CharacterFishTail[] tails) =>
        tails.Length > 0 ? tails[Chance.Range(0, tails.Length)] : null;
}
