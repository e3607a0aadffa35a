/*
 * Gives animation channels one way to read and write any animated property of an object, as a
 * single float. The constructor finds the components once; Read and Write then pick the transform,
 * colour, material or active flag by property. Colour and visibility are kept twice, as clips set
 * them and as they are shown, so that Tint and MayShow can be laid over a running clip and taken
 * off again. Rotation is remembered as angles for the same reason that a quaternion can't give
 * them back unambiguously.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>One object that clips change, with its parts that they reach, found once.</summary>
sealed class AnimatedObject
{
    readonly Transform transform;
    readonly CanvasGroup? group;
    readonly Graphic? graphic;
    readonly SpriteRenderer? sprite;
    readonly WorldText? text;
    readonly SkeletonPlayback? figure;
    readonly Renderer? renderer;
    /// <summary>
    /// The copy made for a graphic; stays null when a renderer supplies the material.
    /// </summary>
    Material? ownMaterial;
    Color tint = Color.White;
    Color ownColor;
    /// <summary>
    /// What clips or other code last asked for, which differs from the real active flag while
    /// mayShow is false.
    /// </summary>
    bool isShown;
    bool mayShow = true;

    /// <summary>As written last: from the rotation alone nobody can tell 270 degrees from -90.</summary>
    Vector3 euler;
    Quaternion eulerRotation;

    public AnimatedObject(Transform transform, string path)
    {
        this.transform = transform;
        Path = path;
        foreach (Component component in transform.SceneObject.Components)
        {
            // Stands before the check below, so that a renderer is still found when it comes after
            // the component that gives the look.
            renderer ??= component as Renderer;
            // The first component of the five kinds wins and later ones are ignored. With a
            // CanvasGroup before an Image, graphic stays null, so alpha goes to the group and
            // FillAmount has nothing to act on.
            if (HasLook)
                continue;
            group = component as CanvasGroup;
            graphic = component as Graphic;
            sprite = component as SpriteRenderer;
            text = component as WorldText;
            figure = component as SkeletonPlayback;
        }
        ownColor = ShownColor;
        isShown = transform.SceneObject.ActiveSelf;
    }

    public string Path { get; }

    public Transform Transform => transform;

    /// <summary>
    /// Not checked by Read or Write; AnimatedChannel asks before it writes or restores, and
    /// AnimatedTree uses it to tell that it is stale.
    /// </summary>
    public bool IsGone => transform.IsDestroyed;

    bool HasLook => group is not null || graphic is not null || sprite is not null || text is not null || figure is not null;

    /// <summary>Multiplied with the object's own colour, which clips go on changing without it.</summary>
    public Color Tint
    {
        set
        {
            if (tint == value)
                return;
            // Read before the tint changes, because OwnColor takes the component's colour only
            // while the tint is white. Read afterwards, a first tint would work from an outdated
            // colour.
            Color own = OwnColor;
            tint = value;
            ShownColor = own * tint;
        }
    }

    /// <summary>Off, the object stays hidden whatever clips say.</summary>
    public bool MayShow
    {
        set
        {
            // Read while the old mayShow still holds: on hiding, this saves the current active
            // flag, and on showing again it brings back the remembered one.
            bool shows = IsShown;
            mayShow = value;
            transform.SceneObject.SetActive(shows && mayShow);
        }
    }

    /// <summary>
    /// While showing is allowed, the object's own flag counts, and reading it also refreshes the
    /// memory. While it is forbidden, the object is inactive regardless, so only the memory can
    /// answer.
    /// </summary>
    bool IsShown => mayShow ? isShown = transform.SceneObject.ActiveSelf : isShown;

    Color ShownColor
    {
        // An object without any of the five reads as opaque white. A group has only an alpha, so
        // its red, green and blue read as 1.
        get => graphic?.Color ?? sprite?.Color ?? text?.Color ?? figure?.color ?? new Color(1, 1, 1, group?.alpha ?? 1);
        set
        {
            if (graphic is not null)
                graphic.Color = value;
            else if (sprite is not null)
                sprite.Color = value;
            else if (text is not null)
                text.Color = value;
            else if (figure is not null)
                figure.color = value;
            else if (group is not null)
                group.alpha = value.A;
        }
    }

    /// <summary>Untinted, the colour is the component's, which code may have changed meanwhile.</summary>
    Color OwnColor
    {
        get => tint == Color.White ? ownColor = ShownColor : ownColor;
        set
        {
            // Kept without the tint, so that repeated writes don't multiply it in again: an own
            // alpha of 0.8 under a tint alpha of 0.5 shows 0.4 but still reads as 0.8.
            ownColor = value;
            ShownColor = value * tint;
        }
    }

    Vector3 Euler
    {
        get
        {
            // A difference means that the rotation was changed elsewhere, or never written here,
            // so the angles are taken from the transform. Otherwise the written ones stand: after
            // writing 270 to Z, a change of X keeps Z at 270.
            if (transform.LocalRotation != eulerRotation)
                euler = transform.LocalEuler;
            return euler;
        }
        set
        {
            euler = value;
            transform.LocalEuler = value;
            // Read back from the transform rather than computed, so that the exact comparison in
            // the getter holds until somebody else turns the object.
            eulerRotation = transform.LocalRotation;
        }
    }

    Material? Material
    {
        get
        {
            if (renderer is not null)
                return renderer.Material;
            // Copies the graphic's material on first use, even for a read, so that clips don't
            // change it for others that share it. A material assigned later differs from the copy
            // and is copied in turn.
            if (graphic is not null && graphic.Material != ownMaterial)
                graphic.Material = ownMaterial = graphic.Material?.Copy();
            return ownMaterial;
        }
    }

    /// <summary>The value as it will be read back.</summary>
    public static float Fit(AnimatedProperty property, float value) => property switch
    {
        AnimatedProperty.Active => value > 0 ? 1 : 0,
        AnimatedProperty.FillAmount => Math.Clamp(value, 0, 1),
        _ => value,
    };

    /// <summary>
    /// A property whose part is missing reads as 0, except that anchored positions fall back to the
    /// local position. Scale is read from X alone.
    /// </summary>
    public float Read(AnimatedProperty property, string materialName) => property switch
    {
        AnimatedProperty.PositionX => transform.LocalPosition.X,
        AnimatedProperty.PositionY => transform.LocalPosition.Y,
        AnimatedProperty.PositionZ => transform.LocalPosition.Z,
        AnimatedProperty.AnchoredX => (transform as RectTransform)?.AnchoredPosition.X ?? transform.LocalPosition.X,
        AnimatedProperty.AnchoredY => (transform as RectTransform)?.AnchoredPosition.Y ?? transform.LocalPosition.Y,
        AnimatedProperty.RotationX => Euler.X,
        AnimatedProperty.RotationY => Euler.Y,
        AnimatedProperty.RotationZ => Euler.Z,
        AnimatedProperty.ScaleX or AnimatedProperty.Scale => transform.LocalScale.X,
        AnimatedProperty.ScaleY => transform.LocalScale.Y,
        AnimatedProperty.ScaleZ => transform.LocalScale.Z,
        AnimatedProperty.Width => (transform as RectTransform)?.SizeDelta.X ?? 0,
        AnimatedProperty.Height => (transform as RectTransform)?.SizeDelta.Y ?? 0,
        AnimatedProperty.Alpha => OwnColor.A,
        AnimatedProperty.Red => OwnColor.R,
        AnimatedProperty.Green => OwnColor.G,
        AnimatedProperty.Blue => OwnColor.B,
        AnimatedProperty.FillAmount => (graphic as Image)?.FillAmount ?? 0,
        AnimatedProperty.Active => IsShown ? 1 : 0,
        AnimatedProperty.MaterialValue => Material?.GetFloat(materialName) ?? 0,
        _ => 0,
    };

    /// <summary>
    /// Changes one component of a vector or colour and puts the rest back as just read, so channels
    /// on different axes don't disturb each other. A property whose part is missing is ignored.
    /// </summary>
    public void Write(AnimatedProperty property, string materialName, float value)
    {
        switch (property)
        {
            case AnimatedProperty.PositionX: transform.LocalPosition = transform.LocalPosition with { X = value }; break;
            case AnimatedProperty.PositionY: transform.LocalPosition = transform.LocalPosition with { Y = value }; break;
            case AnimatedProperty.PositionZ: transform.LocalPosition = transform.LocalPosition with { Z = value }; break;
            case AnimatedProperty.AnchoredX when transform is RectTransform rect: rect.AnchoredPosition = rect.AnchoredPosition with { X = value }; break;
            case AnimatedProperty.AnchoredY when transform is RectTransform rect: rect.AnchoredPosition = rect.AnchoredPosition with { Y = value }; break;
            // Reached only when the transform is no RectTransform, so the guarded cases have to
            // stay above. It matches the fallback in Read.
            case AnimatedProperty.AnchoredX: goto case AnimatedProperty.PositionX;
            case AnimatedProperty.AnchoredY: goto case AnimatedProperty.PositionY;
            case AnimatedProperty.RotationX: Euler = Euler with { X = value }; break;
            case AnimatedProperty.RotationY: Euler = Euler with { Y = value }; break;
            case AnimatedProperty.RotationZ: Euler = Euler with { Z = value }; break;
            case AnimatedProperty.ScaleX: transform.LocalScale = transform.LocalScale with { X = value }; break;
            case AnimatedProperty.ScaleY: transform.LocalScale = transform.LocalScale with { Y = value }; break;
            case AnimatedProperty.ScaleZ: transform.LocalScale = transform.LocalScale with { Z = value }; break;
            // Z keeps its value.
            case AnimatedProperty.Scale: transform.LocalScale = transform.LocalScale with { X = value, Y = value }; break;
            case AnimatedProperty.Width when transform is RectTransform rect: rect.SizeDelta = rect.SizeDelta with { X = value }; break;
            case AnimatedProperty.Height when transform is RectTransform rect: rect.SizeDelta = rect.SizeDelta with { Y = value }; break;
            case AnimatedProperty.Alpha: OwnColor = OwnColor with { A = value }; break;
            case AnimatedProperty.Red: OwnColor = OwnColor with { R = value }; break;
            case AnimatedProperty.Green: OwnColor = OwnColor with { G = value }; break;
            case AnimatedProperty.Blue: OwnColor = OwnColor with { B = value }; break;
            // Handed on as it is; Fit gives the value to expect back, such as 1 for 1.4.
            case AnimatedProperty.FillAmount when graphic is Image image: image.FillAmount = value; break;
            case AnimatedProperty.Active:
                // Remembered even while mayShow is false, so that a switch made by a clip in the
                // meantime takes effect once the object may show again.
                isShown = value > 0;
                transform.SceneObject.SetActive(isShown && mayShow);
                break;
            case AnimatedProperty.MaterialValue: Material?.SetFloat(materialName, value); break;
        }
    }
}
