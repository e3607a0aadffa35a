/// <summary>The languages by their two letters of ISO 639-1, in the order of their English names.</summary>
public enum LanguageCode
{
    ab = 1, aa, af, ak, sq, am, ar, an, hy, @as, av, ae, ay, az, bm, ba,
    eu, be, bn, bh, bi, bs, br, bg, my, ca, km, ch, ce, ny, zh, cu,
    cv, kw, co, cr, hr, cs, da, dv, nl, dz, en, eo, et, ee, fo, fj,
    fi, fr, ff, gd, gl, lg, ka, de, el, gn, gu, ht, ha, he, hz, hi,
    ho, hu, @is, io, ig, id, ia, ie, iu, ik, ga, it, ja, jv, kl, kn,
    kr, ks, kk, ki, rw, ky, kv, kg, ko, kj, ku, lo, la, lv, li, ln,
    lt, lu, lb, mk, mg, ms, ml, mt, gv, mi, mr, mh, mn, na, nv, ng,
    ne, nd, se, no, nb, nn, oc, oj, or, om, os, pi, pa, fa, pl, pt,
    ps, qu, ro, rm, rn, ru, sm, sg, sa, sc, sr, sn, ii, sd, si, sk,
    sl, so, nr, st, es, su, sw, ss, sv, tl, ty, tg, ta, tt, te, th,
    bo, ti, to, ts, tn, tr, tk, tw, ug, uk, ur, uz, ve, vi, vo, wa,
    cy, fy, wo, xh, yi, yo, za, zu,
}
