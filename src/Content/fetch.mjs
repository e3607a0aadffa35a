// Fetches the packages that pictures and type come from, once for all builds that run side by side.
import { execSync } from "node:child_process";
import { mkdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from "node:fs";

const noted = "node_modules/.fetched", gate = "obj/fetching", patience = 180_000;
const wanted = readFileSync("package-lock.json", "utf8");
const attempt = action => { try { return action(); } catch { return undefined; } };
const isThere = () => attempt(() => readFileSync(noted, "utf8")) === wanted;

mkdirSync("obj", { recursive: true });
while (!isThere()) {
    // Creating a directory fails if it exists, so just one process gets through; success returns
    // undefined, hence the true.
    if (attempt(() => mkdirSync(gate) ?? true)) {
        try {
            // Another process may have finished between the loop's check and taking the gate.
            if (!isThere()) {
                execSync("npm ci --no-audit --no-fund --loglevel=error", { stdio: ["ignore", "ignore", "inherit"] });
                // Written after the install, so a failed one leaves no matching note and the next
                // run tries again.
                writeFileSync(noted, wanted);
            }
        } finally {
            rmSync(gate, { recursive: true, force: true });
        }
    } else {
        const since = attempt(() => statSync(gate).mtimeMs);
        if (since && Date.now() - since > patience)
            rmSync(gate, { recursive: true, force: true });
        // Nothing wakes this wait, so it simply sleeps 300 ms.
        Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 300);
    }
}
utimesSync(noted, new Date(), new Date());
