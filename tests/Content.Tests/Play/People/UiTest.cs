using System.Collections;
using System.Runtime.CompilerServices;
using Content.Tests.Play.Conditions;
using Game.Saves;
using Game.Ui;
using Game.Units;

namespace Content.Tests.Play;

public enum EMoveDirection
{
    Forward,
    Back,
    Left,
    Right,
}

/// <summary>
/// What tests do in the running game, step by step. A step is a routine: it yields null for a frame, a number for so many
/// seconds of play, or another step, which comes to its end first. Whatever goes wrong is thrown.
/// </summary>
public abstract class UiTest
{
    private const double Patience = 2;
    private const double Frame = 1.0 / 30;

    public static Vector2 JoystickCenterPoint => GameLoop.Current.Module<Screen>().Size / 2;

    private static Stage Stage => GameLoop.Current.Stage;

    private static ScriptedInput Finger => ((Walker)GameLoop.Current.Module<InputDevices>().Source!).Finger;

    /// <param name="play">Lets so many seconds pass.</param>
    public static void Run(IEnumerable step, Action<double> play)
    {
        foreach (var pause in step)
        {
            if (pause is IEnumerable nested)
                Run(nested, play);
            else
                play(pause as double? ?? Frame);
        }
    }

    public static IEnumerable LoadScene(string name)
    {
        Stage.Load(name);
        yield return WaitFor(new SceneLoaded(name), Patience);
    }

    public static IEnumerable LoadGame(string first = PrefsKeys.SplashSceneName)
    {
        Stage.Load(first);
        yield return WaitLoad();
    }

    /// <summary>Until the hero is there, the curtain has opened and the camera has come to him.</summary>
    public static IEnumerable WaitLoad()
    {
        yield return WaitUntil(static () => Stage.FindAll<CharacterView>().Exists(static unit => unit.IsMainPlayer), 30);
        yield return 10.0;
    }

    public static IEnumerable WaitFor(ICondition condition, double timeout) => new WaitCondition(condition, timeout);

    public static IEnumerable WaitUntil(Func<bool> predicate, double timeout,
        [CallerArgumentExpression(nameof(predicate))] string text = "") => WaitFor(new BoolCondition(predicate, text), timeout);

    public static IEnumerable WaitWhile(Func<bool> predicate, double timeout,
        [CallerArgumentExpression(nameof(predicate))] string text = "") => WaitUntil(() => !predicate(), timeout, $"not {text}");

    /// <param name="name">Its name or path, or the words on it.</param>
    public static IEnumerable Press(string name, double timeout = Patience) =>
        Press(new ButtonAccessible(name, () => Find<Selectable>(name)), timeout);

    /// <inheritdoc cref="Press(string, double)"/>
    public static IEnumerable PressToggle(string name) => Press(new ToggleValueAccessible(name, () => Find<Toggle>(name)));

    public static IEnumerable Press<T>(ComponentAccessible<T> control, double timeout = Patience) where T : Selectable
    {
        yield return WaitFor(control, timeout);
        Finger.Click(control.Found!);
        yield return WaitUntil(static () => Finger.IsDone, Patience);
        yield return 0.1;
    }

    public static IEnumerable AssertLabel(string id, string text) => WaitFor(new LabelTextAppeared(id, text), Patience);

    public static IEnumerable AssertToggle(string id, bool value) => WaitFor(new ToggleValueAppeared(id, value), Patience);

    public static IEnumerable AssertSlider(string id, float value) => WaitFor(new AssertSliderValue(id, value), Patience);

    public static IEnumerable AssertObjectEulerRotationZ(string id, Interval interval) =>
        WaitFor(new ObjectRotationZCondition(id, interval), Patience);

    public static IEnumerable AssertObjectActive(string id) => WaitFor(new ObjectAppeared(id), Patience);

    public static IEnumerable AssertObjectInactive(string id) => WaitFor(new ObjectDisappeared(id), Patience);

    public static IEnumerable AssertObjectArrayActive(params IEnumerable<string> ids) => ids.Select(AssertObjectActive).Append(null);

    public static IEnumerable AssertObjectArrayInactive(params IEnumerable<string> ids) =>
        ids.Select(AssertObjectInactive).Append(null);

    /// <inheritdoc cref="AUiViewCondition{TView}"/>
    public static IEnumerable AssertViewActive<TView>(bool? projectScope, double timeout) where TView : UiView =>
        WaitFor(new UiViewActive<TView>(projectScope), timeout);

    /// <inheritdoc cref="AUiViewCondition{TView}"/>
    public static IEnumerable AssertViewInactive<TView>(bool? projectScope, double timeout) where TView : UiView =>
        WaitFor(new UiViewInactive<TView>(projectScope), timeout);

    public static EntityMatch<TEntity> AssertEntityMatch<TEntity>(string conditionName) where TEntity : Entity<TEntity> =>
        new(conditionName);

    /// <summary>Pulls the stick this way for so many seconds.</summary>
    public static IEnumerable MoveEvent(EMoveDirection direction, double duration) =>
        Pull(MoveRepeated(direction, 1), duration);

    public static IEnumerable MoveRepeated(EMoveDirection direction, int repeats)
    {
        for (var i = 0; i < repeats; i++)
        {
            Finger.MoveTo(GetDirection(direction));
            yield return null;
        }
    }

    /// <summary>A little each way and back.</summary>
    public static IEnumerable MoveOnPlace() => Pull(
        new[] { EMoveDirection.Forward, EMoveDirection.Back, EMoveDirection.Right, EMoveDirection.Left }
            .Select(static direction => MoveRepeated(direction, 3)));

    /// <summary>Where the finger pulls the stick.</summary>
    public static Vector2 GetDirection(EMoveDirection direction) => JoystickCenterPoint + direction switch
    {
        EMoveDirection.Forward => Vector2.UnitY,
        EMoveDirection.Back => -Vector2.UnitY,
        EMoveDirection.Left => -Vector2.UnitX,
        EMoveDirection.Right => Vector2.UnitX,
        _ => throw new ArgumentOutOfRangeException(nameof(direction)),
    } * JoystickCenterPoint.Y / 2;

    private static IEnumerable Pull(IEnumerable pulls, double duration = 0)
    {
        yield return WaitFor(new ObjectAppeared<Stick>(), Patience);
        Finger.MoveTo(JoystickCenterPoint).Press();
        yield return pulls;
        yield return duration;
        Finger.Release();
        yield return WaitUntil(static () => Finger.IsDone, Patience);
    }

    private static T? Find<T>(string name) where T : Selectable => Stage.FindObject(name)?.Get<T>()
        ?? Stage.FindAll<T>().Find(found => ButtonAccessible.Caption(found) == name);
}
