/*
 * Converts the screen position to a point in world space, then searches the tree of objects depth
 * first with that point until one is hit.
 */
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Finds the object under the pointer, from front to back.</summary>
internal static class PointerSearch
{
    public static SceneObject? Find(Canvas canvas, Vector2 screen) =>
        canvas.PointAt(screen) is { } point ? Find(canvas.Object, point) : null;

    private static SceneObject? Find(SceneObject target, Vector3 point)
    {
        var catchesPointer = false;
        foreach (var component in target.Components)
        {
            if (!component.IsRunning)
                continue;

            switch (component)
            {
                // Null rejects the whole subtree, so children that extend beyond a mask can't be
                // hit there.
                case FadeGroup { BlocksPointer: false }:
                case Mask when !Contains(target, point):
                    return null;
                case Graphic { CatchesPointer: true }:
                    catchesPointer = true;
                    break;
            }
        }

        // Later children come first, and all of them before their parent: of two overlapping
        // siblings, the second wins.
        for (var i = target.Children.Count - 1; i >= 0; i--)
        {
            if (target.Children[i].Active && Find(target.Children[i], point) is { } found)
                return found;
        }

        // The object's own rectangle is tested only now, so children outside it can still be hit.
        return catchesPointer && Contains(target, point) ? target : null;
    }

    private static bool Contains(SceneObject target, Vector3 point)
    {
        // An object with a scale of zero has no inverse matrix, and can't be hit.
        if (target.Transform is not RectTransform rect || !Matrix4x4.Invert(rect.WorldMatrix, out var inverse))
            return false;

        // In local space, a rotated or scaled rectangle needs only an axis-aligned test.
        var local = Vector3.Transform(point, inverse);
        return rect.Rect.Contains(new Vector2(local.X, local.Y));
    }
}
