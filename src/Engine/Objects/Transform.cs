namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Place, turn and size of an object in its parent, in three dimensions for everything. Units: 100 pixels of the
/// reference screen are 1; x runs right, y up, z away from the viewer; angles are degrees.
/// </summary>
public class Transform : Component
{
    List<Transform> children = [];
    [Authored] Vector3 localPosition;
    [Authored] Quaternion localRotation = Quaternion.Identity;
    [Authored] Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    bool worldDirty = true;

    public Transform? Parent { get; private set; }

    public Transform Root => Parent?.Root ?? this;

    public IReadOnlyList<Transform> Children => children;

    /// <summary>The same for walks through whole trees: an interface costs them an allocation and several calls at each object.</summary>
    internal List<Transform> ChildList => children;

    public int ChildCount => children.Count;

    /// <summary>Counts every change of the world placement, so that others can notice one cheaply.</summary>
    public int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkWorldDirty();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkWorldDirty();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkWorldDirty();
        }
    }

    public Vector3 LocalEuler
    {
        get => Angles.ToEuler(localRotation);
        set => LocalRotation = Angles.FromEuler(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Vector3.Transform(value, Parent.WorldToLocal);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? localRotation : Quaternion.Normalize(Parent.Rotation * localRotation);
        set => LocalRotation = Parent is null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 Euler
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.FromEuler(value);
    }

    /// <summary>The size in the world. Exact unless turned objects lie in unevenly scaled parents.</summary>
    public Vector3 LossyScale
    {
        get
        {
            if (Parent is null)
                return localScale;
            Matrix4x4 turnedBack = LocalToWorld * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Rotation));
            return new Vector3(turnedBack.M11, turnedBack.M22, turnedBack.M33);
        }
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (worldDirty)
            {
                Matrix4x4 local = LocalMatrix();
                world = Parent is null ? local : local * Parent.LocalToWorld;
                worldDirty = false;
            }
            return world;
        }
    }

    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out Matrix4x4 inverse) ? inverse : Matrix4x4.Identity;

    /// <summary>The position among the siblings; later ones are drawn over earlier ones in a user interface.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
                return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            HierarchyChanged();
        }
    }

    List<Transform>? Siblings => Parent?.children ?? SceneObject.World?.RootsWith(this);

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public Transform GetChild(int index) => children[index];

    /// <summary>The child of that name; "a/b" goes down a path.</summary>
    public Transform? FindChild(string path)
    {
        int slash = path.IndexOf('/');
        ReadOnlySpan<char> first = slash < 0 ? path : path.AsSpan(0, slash);
        foreach (Transform child in children)
            if (first.SequenceEqual(child.SceneObject.Name))
                return slash < 0 ? child : child.FindChild(path[(slash + 1)..]);
        return null;
    }

    public bool IsChildOf(Transform other)
    {
        for (Transform? t = this; t is not null; t = t.Parent)
            if (t == other)
                return true;
        return false;
    }

    /// <summary>Moves the object under another parent, or to the root, keeping its place in the world or its place in the parent.</summary>
    public void SetParent(Transform? parent, bool keepWorld)
    {
        if (parent == Parent)
            return;
        if (parent is not null && parent.IsChildOf(this))
        {
            Log.Error($"{SceneObject.Path} can't be put under its own child {parent.SceneObject.Path}");
            return;
        }
        Vector3 position = keepWorld ? Position : default;
        Quaternion rotation = keepWorld ? Rotation : default;
        Vector3 scale = keepWorld ? LossyScale : default;

        Detach();
        Parent = parent;
        if (parent is null)
            SceneObject.World?.AddRoot(SceneObject);
        else
            parent.children.Add(this);
        MarkAllDirty();
        if (keepWorld)
        {
            Rotation = rotation;
            LocalScale = parent is null ? scale : Ratio(scale, parent.LossyScale);
            Position = position;
        }
        HierarchyChanged();
        SceneObject.RefreshActivity();
    }

    /// <summary>Turns the object about its own axes, in degrees.</summary>
    public void Rotate(Vector3 euler) => LocalRotation = Quaternion.Normalize(localRotation * Angles.FromEuler(euler));

    /// <summary>Turns the object about the axes of the world, in degrees.</summary>
    public void RotateInWorld(Vector3 euler) => Rotation = Quaternion.Normalize(Angles.FromEuler(euler) * Rotation);

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 point) => Vector3.Transform(point, WorldToLocal);

    /// <summary>Turns the object so that its forward axis points at a place.</summary>
    public void LookAt(Vector3 target)
    {
        Vector3 direction = target - Position;
        if (direction.LengthSquared() > 1e-12f)
            Rotation = Angles.LookRotation(direction);
    }

    internal void Detach()
    {
        if (Parent is not null)
            Parent.children.Remove(this);
        else
            SceneObject.World?.RemoveRoot(SceneObject);
        Parent?.HierarchyChanged();
        Parent = null;
    }

    /// <summary>
    /// Forgets parent and children once destroyed, so that whoever still holds one object doesn't keep a whole scene in
    /// memory. The last place in the world stays readable.
    /// </summary>
    internal void LetGo()
    {
        _ = LocalToWorld;
        Parent = null;
        children = [];
    }

    /// <summary>Takes the place of the transform that the object had before.</summary>
    internal void TakeOver(Transform old)
    {
        awoken = old.awoken;
        localRotation = old.localRotation;
        localScale = old.localScale;
        Parent = old.Parent;
        if (Parent is not null)
            Parent.children[Parent.children.IndexOf(old)] = this;
        else
            SceneObject.World?.ReplaceRoot(old, this);
        foreach (Transform child in old.children)
            child.Parent = this;
        children.AddRange(old.children);
        old.children.Clear();
        MarkAllDirty();
        LocalPosition = old.localPosition;
    }

    /// <summary>Links a freshly copied tree without any callback.</summary>
    internal void AdoptShell(Transform child)
    {
        child.Parent = this;
        children.Add(child);
    }

    private protected void MarkWorldDirty()
    {
        Version++;
        if (worldDirty)
            return;
        worldDirty = true;
        foreach (Transform child in children)
            child.MarkWorldDirty();
    }

    /// <summary>After a new parent: nothing computed so far holds, neither here nor below.</summary>
    private protected virtual void MarkAllDirty()
    {
        Version++;
        worldDirty = true;
        foreach (Transform child in children)
            child.MarkAllDirty();
    }

    private protected void HierarchyChanged()
    {
        if (SceneObject.World is { } world)
            world.HierarchyVersion++;
    }

    Matrix4x4 LocalMatrix()
    {
        Vector3 position = LocalPosition;
        if (localRotation.IsIdentity)
            return new Matrix4x4(localScale.X, 0, 0, 0, 0, localScale.Y, 0, 0, 0, 0, localScale.Z, 0, position.X, position.Y, position.Z, 1);
        Matrix4x4 local = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = position;
        return local;
    }

    static Vector3 Ratio(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? a.X : a.X / b.X, b.Y == 0 ? a.Y : a.Y / b.Y, b.Z == 0 ? a.Z : a.Z / b.Z);
}
