using Content.Units;

namespace Content.Levels;

/// <summary>Hides people whose feet are below the lower edge of the screen, so that nobody is cut off.</summary>
internal sealed class CutOffPeopleHider : SceneComponent
{
    /// <summary>How far the feet have to be inside before somebody reappears, in world units. Prevents flickering.</summary>
    private const float ReturnMargin = 0.2f;

    private readonly HashSet<StepsAside> _hidden = [];
    private readonly List<IFades> _parts = [];

    protected override void OnLateUpdate()
    {
        var view = Loop.Module<MainCamera>().View;
        foreach (var person in Loop.Module<HeroClearance>().People)
        {
            var margin = _hidden.Contains(person) ? ReturnMargin : 0;
            var feet = person.Transform.Position + person.Offset - new Vector3(0, margin, 0);
            if (view.WorldToScreen(feet) is { Z: > 0, Y: < 0 })
                _hidden.Add(person);
            else if (_hidden.Remove(person))
                SetVisibility(person, 1);
        }

        _hidden.RemoveWhere(static person => !person.Exists());

        // Hidden people are hidden again in every frame, since they may have picked up something new.
        foreach (var person in _hidden)
            SetVisibility(person, 0);
    }

    private void SetVisibility(StepsAside person, float visibility)
    {
        _parts.Clear();
        person.Object.GetAllInChildren(_parts);
        foreach (var part in _parts)
            part.Visibility = visibility;
    }
}
